import { createHash, randomBytes, randomUUID } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import { day } from './clock.ts'
import { invitedPlayers } from './invitedPlayers.ts'
import { settle } from './ledger.ts'
import { share } from './share.ts'
import type { SiteVariables } from './site.ts'
import { payBonuses } from './turnover.ts'
import { perWorld, type Session, type World } from './world.ts'

// The players of the stand-in site and their money. One account for each road that a sign-in can take.

export interface Player {
  id: string
  userName: string
  /** What happens when this player signs in. Empty for those who are there only because others need them. */
  road: string
  password: string
  fullName: string
  email: string
  /** Without the dialling code, which stands beside it, and without a 0 before it. */
  mobile: string
  diallingCode: string
  /** The name in a messenger, for who has given that in place of a telephone. */
  messenger: string
  wantsEmails: boolean
  joinedAt: number
  signedInAt?: number
  /** The player's own code: others join with it. */
  agentId: string
  /** The code with which this player has joined. */
  invitedWith: string
  balance: number
  referralBalance: number
  lotteryBalance: number
  /** A second PIN is asked for at sign-in; without one the player chooses it then. */
  asksForPin: boolean
  pin: string
  asksForCode: boolean
  /** Signs in with a password that somebody else has set. */
  hasPassingPassword: boolean
  /** What the site's own record demands of this player. */
  demands: { force_reset_pwd?: boolean; force_reset_username?: boolean; force_reset_email_phone?: string }
  locked: boolean
  /** Has played and paid here for months. */
  hasPast: boolean
  /** Has taken a promotion and a bonus lately. */
  hasOffers?: boolean
  /** Has registered a bank account already. */
  hasAccount: boolean
  /** Bets and pays so many times what most do. */
  spends: number
  /** Has been allowed to invite others, and to earn by them, long ago. */
  invites: boolean
}

/** Opens every account and answers every question for a code or PIN. */
export const demoPassword = 'demo1234'
export const demoCode = '123456'

type Account = Partial<Player> & Pick<Player, 'userName'>

const accounts: Account[] = [
  {
    userName: 'demo',
    road: 'signs in at once; others join with the code MELATI9',
    fullName: 'Rani Kusumasari',
    agentId: 'MELATI9',
    hasPast: true,
    invites: true
  },
  { userName: 'pin', road: 'is asked for the second PIN', asksForPin: true, pin: demoCode },
  { userName: 'newpin', road: 'chooses a second PIN', asksForPin: true },
  { userName: 'twofactor', road: 'is asked for an authenticator code', asksForCode: true },
  { userName: 'newpassword', road: 'must choose a new password', hasPassingPassword: true },
  { userName: 'oldpassword', road: 'must renew an old password', demands: { force_reset_pwd: true } },
  { userName: 'newname', road: 'must choose a user name', agentId: 'newname' },
  {
    userName: 'newdetails',
    road: 'must complete the account',
    email: '',
    mobile: '',
    demands: { force_reset_username: true, force_reset_email_phone: 'email,mobile' }
  },
  { userName: 'google', road: 'comes with a Google account' },
  { userName: 'nobank', road: 'has no bank account yet', hasAccount: false },
  { userName: 'promo', road: 'plays for a promotion and a bonus', hasPast: true, hasOffers: true },
  { userName: 'locked', road: 'is refused', locked: true }
]

/** Letters and digits in turn, as the site makes them: no name that a player chooses looks so. */
const codeOf = (userName: string) =>
  [...createHash('sha256').update(userName).digest().subarray(0, 5)]
    .map((byte, place) => (place % 2 ? '2345678923456789' : 'ABCDEFGHKMNPRTVX').charAt(byte % 16))
    .join('')

const createPlayer = (account: Account): Player => ({
  id: randomBytes(12).toString('hex'),
  road: '',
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
  asksForPin: false,
  pin: '',
  asksForCode: false,
  hasPassingPassword: false,
  locked: false,
  hasPast: false,
  hasAccount: false,
  spends: 1,
  invites: false,
  ...account,
  // Met by the player of one world, a demand still stands in the others.
  demands: { ...account.demands }
})

function createPlayers(): Player[] {
  const known = accounts.map((account, place) =>
    createPlayer({
      fullName: 'Tio Hartanegara',
      email: `${account.userName}@mail.example`,
      mobile: `8123456780${place}`,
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
  const invited = invitedPlayers.map(({ userName, fullName, invitedBy, daysAgo, spends }, place) =>
    createPlayer({
      userName,
      fullName,
      email: `${userName}@surel.example`,
      mobile: `813800112${place + 10}`,
      joinedAt: Date.now() - Math.round((daysAgo + share(userName, 'joined')) * day),
      invitedWith: codes.get(invitedBy) ?? codeOf(invitedBy),
      balance: 40_000 * spends,
      hasPast: spends > 0,
      spends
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

/** Lets the player in. As on the real site, a sign-in elsewhere ends, and the session's token changes. */
export function openSession(world: World, session: Session, player: Player): void {
  const message = 'Your user has login in another device. Please contact CS for any issue.'
  for (const other of world.sessions.values()) {
    if (other !== session && other.player === player) closeSession(other, { status: 200, message })
  }
  player.signedInAt = Date.now()
  Object.assign(session, { player, awaiting: undefined, ended: undefined, token: randomUUID(), ticket: randomUUID() })
}

export const closeSession = (session: Session, ended?: Session['ended']): void =>
  void Object.assign(session, { player: undefined, awaiting: undefined, ended })

/** Stands before every endpoint for players, which then finds hers in `context.var.player`. */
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

/** Takes a bet from the balance. False when there is not enough of it. */
export function placeBet(player: Pick<Player, 'balance'>, amount: number): boolean {
  if (!(amount > 0) || amount > player.balance) return false
  player.balance -= amount
  return true
}

export const payWin = (player: Pick<Player, 'balance'>, amount: number): void => {
  player.balance += amount
}
