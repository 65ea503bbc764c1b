import { createHash, randomBytes, randomUUID } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import { day } from './clock.ts'
import { invitedPlayers } from './invitedPlayers.ts'
import { settle } from './ledger.ts'
import { seededRandom } from './seededRandom.ts'
import type { SiteVariables } from './site.ts'
import { payBonuses } from './turnover.ts'
import { perWorld, type Session, type World } from './world.ts'

// The players of the demo site and their balances. There is an account for each kind of sign-in.

export interface Player {
  id: string
  userName: string
  /** The course of the sign-in, as `/demo` lists it. Players without a description are not listed. */
  description: string
  password: string
  fullName: string
  email: string
  /** Without the dialling code and without a leading 0. */
  mobile: string
  diallingCode: string
  /** The Telegram name of a player who registered without a phone number. */
  messenger: string
  wantsEmails: boolean
  joinedAt: number
  signedInAt?: number
  /** The value of the cookie that signs the player in again. */
  rememberToken?: string
  /** The player's own referral code. */
  agentId: string
  /** The referral code with which the player registered. */
  invitedWith: string
  balance: number
  referralBalance: number
  lotteryBalance: number
  /** The sign-in requires a second PIN. If `pin` is empty, the player chooses one. */
  requiresPin: boolean
  pin: string
  requiresCode: boolean
  /** The password was set by customer service and must be changed at the sign-in. */
  hasTemporaryPassword: boolean
  /** Flags of the profile that force the player to change a password or contact details. */
  requirements: { force_reset_pwd?: boolean; force_reset_username?: boolean; force_reset_email_phone?: string }
  locked: boolean
  /** The player has a history of several months. */
  hasPast: boolean
  /** The player has played and moved money nearly every day for a year. */
  playsDaily?: boolean
  /** The player has a promotion and a bonus at the moment. */
  hasOffers?: boolean
  hasAccount: boolean
  /** Multiplies the stakes and deposits. */
  stakeFactor: number
  /** The player is approved for the referral programme. */
  invites: boolean
}

/** Valid for every account, PIN and one-time code. */
export const demoPassword = 'demo1234'
export const demoCode = '123456'

type Account = Partial<Player> & Pick<Player, 'userName'>

const accounts: Account[] = [
  {
    userName: 'demo',
    description: 'signs in at once; others join with the code MELATI9',
    fullName: 'Rani Kusumasari',
    agentId: 'MELATI9',
    hasPast: true,
    invites: true
  },
  { userName: 'pin', description: 'is asked for the second PIN', requiresPin: true, pin: demoCode },
  { userName: 'newpin', description: 'chooses a second PIN', requiresPin: true },
  { userName: 'twofactor', description: 'is asked for an authenticator code', requiresCode: true },
  { userName: 'newpassword', description: 'must choose a new password', hasTemporaryPassword: true },
  { userName: 'oldpassword', description: 'must renew an old password', requirements: { force_reset_pwd: true } },
  // The app takes a user name that contains the agent id for a generated one.
  { userName: 'newname', description: 'must choose a user name', agentId: 'newname' },
  {
    userName: 'newdetails',
    description: 'must complete the account',
    email: '',
    mobile: '',
    requirements: { force_reset_username: true, force_reset_email_phone: 'email,mobile' }
  },
  { userName: 'google', description: 'comes with a Google account' },
  { userName: 'nobank', description: 'has no bank account yet', hasAccount: false },
  { userName: 'promo', description: 'plays for a promotion and a bonus', hasPast: true, hasOffers: true },
  {
    userName: 'veteran',
    description: 'has played every day for a year: long names, every status, 12 unread messages',
    fullName: 'Raden Ayu Kusumawardhani Prawirodirdjo Wijaya',
    email: 'raden.ayu.kusumawardhani.prawirodirdjo@surat-elektronik.example',
    balance: 1_284_450_750,
    referralBalance: 38_725_500,
    hasPast: true,
    playsDaily: true,
    stakeFactor: 25,
    invites: true
  },
  { userName: 'locked', description: 'is refused', locked: true }
]

/**
 * Letters and digits alternate, so that no chosen user name contains a code by chance. The app would take it for a
 * generated name.
 */
const codeOf = (userName: string) =>
  [...createHash('sha256').update(userName).digest().subarray(0, 5)]
    .map((byte, index) => (index % 2 ? '2345678923456789' : 'ABCDEFGHKMNPRTVX').charAt(byte % 16))
    .join('')

const createPlayer = (account: Account): Player => ({
  id: randomBytes(12).toString('hex'),
  description: '',
  password: demoPassword,
  fullName: '',
  email: '',
  mobile: '',
  diallingCode: '62',
  messenger: '',
  wantsEmails: false,
  joinedAt: Date.now(),
  agentId: codeOf(account.userName),
  invitedWith: '',
  balance: 0,
  referralBalance: 0,
  lotteryBalance: 0,
  requiresPin: false,
  pin: '',
  requiresCode: false,
  hasTemporaryPassword: false,
  locked: false,
  hasPast: false,
  hasAccount: false,
  stakeFactor: 1,
  invites: false,
  ...account,
  // A copy, since the same accounts are used for every world.
  requirements: { ...account.requirements }
})

function createPlayers(): Player[] {
  const known = accounts.map((account, index) =>
    createPlayer({
      fullName: 'Tio Hartanegara',
      email: `${account.userName}@mail.example`,
      mobile: `8123456780${index}`,
      wantsEmails: true,
      joinedAt: Date.now() - 423 * day,
      balance: 2_450_000,
      referralBalance: 185_000,
      lotteryBalance: 75_000,
      hasAccount: true,
      ...account
    })
  )
  const codes = new Map(known.map(({ userName, agentId }) => [userName, agentId]))
  const invited = invitedPlayers.map(({ userName, fullName, invitedBy, daysAgo, stakeFactor }, index) =>
    createPlayer({
      userName,
      fullName,
      email: `${userName}@surel.example`,
      mobile: `813800112${index + 10}`,
      joinedAt: Date.now() - Math.round((daysAgo + seededRandom(userName, 'joined')) * day),
      invitedWith: codes.get(invitedBy) ?? codeOf(invitedBy),
      balance: 40_000 * stakeFactor,
      hasPast: stakeFactor > 0,
      stakeFactor
    })
  )
  return [...known, ...invited]
}

const playersOf = perWorld(createPlayers)

export const allPlayers = (world: World): Player[] => playersOf(world)

export function addPlayer(world: World, account: Account): Player {
  const player = createPlayer(account)
  playersOf(world).push(player)
  return player
}

export const findPlayer = (world: World, matches: (player: Player) => boolean): Player | undefined =>
  allPlayers(world).find(matches)

export const playerNamed = (world: World, userName = ''): Player | undefined =>
  findPlayer(world, (player) => player.userName.toLowerCase() === userName.trim().toLowerCase())

/** As on many real sites, a player has one session at a time. */
export function endOtherSessions(world: World, session: Session, player: Player): void {
  const message = 'Your user has login in another device. Please contact CS for any issue.'
  for (const other of world.sessions.values())
    if (other !== session && other.player === player)
      Object.assign(other, { player: undefined, awaiting: undefined, ended: { status: 200, message } })
}

/** Signs the player in. As on the real site, this changes the CSRF token. */
export function openSession(world: World, session: Session, player: Player): void {
  endOtherSessions(world, session, player)
  player.signedInAt = Date.now()
  player.rememberToken = session.remembers ? randomUUID() : undefined
  Object.assign(session, { player, awaiting: undefined, ended: undefined, token: randomUUID(), ticket: randomUUID() })
}

export function closeSession(session: Session, ended?: Session['ended']): void {
  if (session.player) session.player.rememberToken = undefined
  Object.assign(session, { player: undefined, awaiting: undefined, ended })
}

/** Rejects requests of visitors. The endpoint then reads the player from `context.var.player`. */
export const playersOnly: MiddlewareHandler<{ Variables: SiteVariables & { player: Player } }> = async (
  context,
  next
) => {
  const { player, ended } = context.var.session
  if (!player) {
    const { status, message } = ended ?? { status: 200, message: 'Silahkan masuk untuk melanjutkan.' }
    return Response.json({ message }, { status })
  }
  context.set('player', player)
  settle(context.var.world, player)
  payBonuses(context.var.world, player)
  return next()
}

/** Returns false if the balance is too low. */
export function placeBet(player: Pick<Player, 'balance'>, amount: number): boolean {
  if (!(amount > 0) || amount > player.balance) return false
  player.balance -= amount
  return true
}

export const payWin = (player: Pick<Player, 'balance'>, amount: number): void => {
  player.balance += amount
}
