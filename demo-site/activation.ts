/*
 * Keeps at most one referral application per player in each world and decides it by the choice of
 * the `referral` control. Reading is not passive: `activationOf` can create an accepted
 * application the first time it is asked, and both status checks go through it. `applyForReferral`
 * replaces the stored application and decides the new one at once, while a change of the control
 * decides the existing ones again.
 */
import { accountsOf, type BankAccount, newId } from './bankAccounts.ts'
import { day } from './clock.ts'
import { addControl } from './controls.ts'
import { bilingual } from './indonesian.ts'
import { allPlayers, type Player } from './players.ts'
import { perWorld, type World } from './world.ts'

// Applications for the referral programme. Each has a picture of an identity card and waits for approval.

const pending = 1
const accepted = 6
const rejected = 7

export interface Activation {
  id: string
  account: BankAccount
  mobile: string
  /** The file name of the identity card. */
  picture: string
  appliedAt: number
  decidedAt?: number
  status: number
  reason?: string
}

/**
 * The keys are the values of the control, and the titles are its options. The status and the
 * reason are copied to an application by `decide`.
 */
const decisions: Record<string, [title: string, status: number, reason?: string]> = {
  pending: ['Wait for a decision', pending],
  accepted: ['Are accepted', accepted],
  refused: [
    'Are refused: the picture is blurred',
    rejected,
    bilingual('The picture of your identity card is blurred.', 'Foto KTP tidak jelas.')
  ],
  otherName: [
    'Are refused: the name is another',
    rejected,
    bilingual('The name on the card is not that of the bank account.', 'Nama di KTP tidak sesuai dengan nama rekening.')
  ]
}

const referrals = perWorld(() => ({ decision: 'pending', requests: new Map<Player, Activation>() }))

/**
 * Changes the stored object in place. A missing reason is written as undefined, so going from
 * refused to accepted also clears the old reason, and going back to pending clears `decidedAt`.
 */
function decide(world: World, request: Activation): void {
  const [, status = pending, reason] = decisions[referrals(world).decision] ?? []
  Object.assign(request, { status, reason, decidedAt: status === pending ? undefined : Date.now() })
}

addControl({
  name: 'referral',
  title: 'Requests to invite others',
  options: Object.fromEntries(Object.entries(decisions).map(([name, [title]]) => [name, title])),
  chosen: (world) => referrals(world).decision,
  change: (world, value) => {
    referrals(world).decision = String(value)
    for (const player of allPlayers(world)) {
      // This call also creates the application of a player who has invites but was not looked up
      // before, so the new decision reaches that one too.
      const request = activationOf(world, player)
      if (request) decide(world, request)
    }
  }
})

export function activationOf(world: World, player: Player): Activation | undefined {
  const { requests } = referrals(world)
  const [account] = accountsOf(world, player)
  // Someone who already invites must have been accepted. With a join on day 0, the application
  // dates from day 9 and the decision from day 10. Without a bank account nothing is stored, so a
  // later call tries again.
  if (player.invites && account && !requests.has(player)) {
    const appliedAt = player.joinedAt + 9 * day
    const request = { id: newId(), account, mobile: player.mobile, picture: 'ktp.jpg', appliedAt }
    requests.set(player, { ...request, decidedAt: appliedAt + day, status: accepted })
  }
  return requests.get(player)
}

export const isReferralActive = (world: World, player: Player): boolean =>
  activationOf(world, player)?.status === accepted

export const isApplicationPending = (world: World, player: Player): boolean =>
  activationOf(world, player)?.status === pending

export function applyForReferral(
  world: World,
  player: Player,
  details: Pick<Activation, 'account' | 'mobile' | 'picture'>
): void {
  const request: Activation = { id: newId(), appliedAt: Date.now(), status: pending, ...details }
  referrals(world).requests.set(player, request)
  decide(world, request)
}
