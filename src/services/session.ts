import { create } from 'zustand'
import { type Player, readPlayer } from '@/core/player.ts'
import { id, type JsonRecord, record } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { preference, savePreference } from './phone/preferences.ts'
import { readSecret, saveSecret } from './phone/protectedStorage.ts'
import { clearPopups } from './popups.ts'

export interface Session {
  /** Increases with each sign-in and sign-out. A late response of an old session can be recognised by it. */
  id: number
  player?: Player
  /** The player who was signed in last, and whose pages may still be open. */
  last?: Player
  /** The user name as it was typed at the last sign-in, or the id of the Google account. */
  account?: string
  /** How often another player has signed in than the last time. */
  ownerChanges: number
  /** At the sign-in, the site has required a new password, and the player has not set one yet. */
  mustChangePassword: boolean
  /** Why the site has ended the last session. Absent after "Logout". */
  endReason?: UiText
}

export const useSession = create<Session>()(() => ({ id: 0, ownerChanges: 0, mustChangePassword: false }))

export const sessionId = (): number => useSession.getState().id
export const isSignedIn = (): boolean => useSession.getState().player !== undefined
export const useSignedIn = (): boolean => useSession((session) => session.player !== undefined)

const storedSession = 'session'

/** The user name can change. If the profile could not be loaded, the id is missing, and the account has to do. */
const isSame = (one: Player, other: Player, isSameAccount: boolean): boolean => {
  const [first, second] = [id(record(one.json.User)), id(record(other.json.User))]
  if (one.userName.toLowerCase() === other.userName.toLowerCase()) return true
  return first && second ? first === second : isSameAccount
}

/** Restores the player of the last run. The first response of the site shows whether the session is still valid. */
export async function restoreSession(): Promise<void> {
  const player = readPlayer(record(await readSecret(storedSession)))
  if (player) useSession.setState({ player, last: player, mustChangePassword: preference('passwordChange') === 'true' })
}

/** Signs a player in, or updates the one who is signed in. */
export function setPlayer(
  profileResponse: unknown,
  { mustChangePassword, account }: Pick<Session, 'mustChangePassword' | 'account'> = useSession.getState()
): Player | undefined {
  const player = readPlayer(profileResponse)
  if (!player) return undefined
  setMustChangePassword(mustChangePassword)
  useSession.setState(({ id, player: before, last, account: lastAccount, ownerChanges }) => {
    const isOther = last !== undefined && !isSame(last, player, account === lastAccount)
    const change = { ownerChanges: ownerChanges + Number(isOther), id: before && !isOther ? id : id + 1 }
    return { player, last: player, account, ...change }
  })
  void saveSecret(storedSession, JSON.stringify(profileResponse))
  return player
}

/** Shows a change of the profile at once, before the site sends the new profile. */
export function updateProfile({ User, ...data }: JsonRecord): void {
  const json = useSession.getState().player?.json
  if (json) setPlayer({ data: { ...json, ...data, User: { ...record(json.User), ...record(User) } } })
}

/** Saved, so that a restart does not get around it. */
export function setMustChangePassword(mustChangePassword: boolean): void {
  savePreference('passwordChange', mustChangePassword ? 'true' : undefined)
  useSession.setState({ mustChangePassword })
}

/** Also deletes the data of the player from the phone. `startNavigation` shows the reason. */
export function endSession(endReason?: UiText): void {
  void saveSecret(storedSession, undefined)
  if (preference('prefsSocialLoginMethod'))
    void import('./phone/googleSignIn.ts').then(({ leaveGoogle }) => leaveGoogle())
  setMustChangePassword(false)
  clearPopups()
  useSession.setState(({ id }) => ({ id: id + 1, player: undefined, endReason }))
}

/** Runs after each sign-in and sign-out. `isOther`: somebody else has signed in than the last time. */
export const onSessionChange = (callback: (signedIn: boolean, isOther: boolean) => void): (() => void) =>
  useSession.subscribe((session, before) => {
    if (session.id !== before.id) callback(session.player !== undefined, session.ownerChanges !== before.ownerChanges)
  })

/** Runs when somebody else has signed in than the last time: what modules keep belonged to the last player. */
export const onNextPlayer = (forget: () => void): (() => void) =>
  onSessionChange((_, isOther) => {
    if (isOther) forget()
  })

let isSigningOut = false

/** During the sign-out, other responses can say that the session has ended. The player knows the reason. */
export async function whileSigningOut<T>(step: Promise<T>): Promise<T> {
  isSigningOut = true
  return step.finally(() => {
    isSigningOut = false
  })
}

/** Several responses can say that the session has ended. Only the first one counts. */
export function onSessionLost(message: string, session: number): void {
  if (session === sessionId() && isSignedIn()) endSession(isSigningOut ? undefined : { literal: message })
}
