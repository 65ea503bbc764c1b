import { create } from 'zustand'
import { type Player, readPlayer } from '@/core/player.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { clearNotifications } from './popups.ts'
import { preference, savePreference } from './preferences.ts'
import { readSecret, saveSecret } from './protectedStorage.ts'

interface Session {
  /** Counts sign-ins and sign-outs, so that a late answer cannot speak for a session that is over. */
  id: number
  player?: Player
  /** The sign-in has asked for a new password, and there is none yet. */
  mustChangePassword: boolean
  /** Why the site has ended the last session. Absent after "Logout". */
  endReason?: UiText
}

export const useSession = create<Session>()(() => ({ id: 0, mustChangePassword: false }))

export const sessionId = (): number => useSession.getState().id
export const isSignedIn = (): boolean => useSession.getState().player !== undefined
export const usePlayer = (): Player | undefined => useSession((session) => session.player)
export const useSignedIn = (): boolean => useSession((session) => session.player !== undefined)

const storedSession = 'session'

/** The player of the last run, until the site says otherwise. `answer` is the site's profile answer. */
export async function restoreSession(): Promise<void> {
  const player = readPlayer(record(await readSecret(storedSession)))
  if (player) useSession.setState({ player, mustChangePassword: preference('passwordChange') === 'true' })
}

/** A new player, or news of the one who is signed in. */
export function setPlayer(
  profileAnswer: unknown,
  newPassword = useSession.getState().mustChangePassword
): Player | undefined {
  const player = readPlayer(profileAnswer)
  if (!player) return undefined
  setMustChangePassword(newPassword)
  useSession.setState(({ id, player: before }) => ({ player, id: before ? id : id + 1 }))
  void saveSecret(storedSession, JSON.stringify(profileAnswer))
  return player
}

/** The player has changed something of the profile, whether or not the site's next answer comes through. */
export function updateProfile({ User, ...data }: JsonRecord): void {
  const json = useSession.getState().player?.json
  if (json) setPlayer({ data: { ...json, ...data, User: { ...record(json.User), ...record(User) } } })
}

/** Outlives a restart, so that nobody gets around it. */
export function setMustChangePassword(mustChangePassword: boolean): void {
  savePreference('passwordChange', mustChangePassword ? 'true' : undefined)
  useSession.setState({ mustChangePassword })
}

/** Forgets the player: nothing of one player's stays on the phone for the next. `startNavigation` shows the reason. */
export function endSession(endReason?: UiText): void {
  void saveSecret(storedSession, undefined)
  if (preference('prefsSocialLoginMethod')) void import('./googleSignIn.ts').then(({ leaveGoogle }) => leaveGoogle())
  setMustChangePassword(false)
  clearNotifications()
  useSession.setState(({ id }) => ({ id: id + 1, player: undefined, endReason }))
}

/** Runs when a session begins or ends; features drop there what they hold for a player. */
export const onSessionChange = (callback: (signedIn: boolean) => void): (() => void) =>
  useSession.subscribe((session, before) => {
    if (session.id !== before.id) callback(session.player !== undefined)
  })

/** An answer says that the session is over. Only the first answer of a session can end it. */
export function onSessionLost(message: string, session: number): void {
  if (session === sessionId() && isSignedIn()) endSession({ site: message })
}
