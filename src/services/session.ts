import { create } from 'zustand'
import { type Player, readPlayer } from '@/core/player.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import type { Text } from '@/locales/keys.ts'
import { dropAllNews } from './notices.ts'
import { preference, savePreference } from './preferences.ts'
import { readSecret, saveSecret } from './protectedStorage.ts'

interface Session {
  /** Counts sign-ins and sign-outs, so that a late answer cannot speak for a session that is over. */
  number: number
  player?: Player
  /** The sign-in has asked for a new password, and there is none yet. */
  newPassword: boolean
  /** Why the site has ended the last session. Absent after "Logout". */
  endReason?: Text
}

export const useSession = create<Session>()(() => ({ number: 0, newPassword: false }))

export const sessionNumber = (): number => useSession.getState().number
export const isSignedIn = (): boolean => useSession.getState().player !== undefined
export const usePlayer = (): Player | undefined => useSession((session) => session.player)
export const useSignedIn = (): boolean => useSession((session) => session.player !== undefined)

const storedSession = 'session'

/** The player of the last run, until the site says otherwise. `answer` is the site's profile answer. */
export async function restoreSession(): Promise<void> {
  const player = readPlayer(record(await readSecret(storedSession)))
  if (player) useSession.setState({ player, newPassword: preference('passwordChange') === 'true' })
}

/** A new player, or news of the one who is signed in. */
export function setPlayer(profileAnswer: unknown, newPassword = useSession.getState().newPassword): Player | undefined {
  const player = readPlayer(profileAnswer)
  if (!player) return undefined
  demandNewPassword(newPassword)
  useSession.setState(({ number, player: before }) => ({ player, number: before ? number : number + 1 }))
  void saveSecret(storedSession, JSON.stringify(profileAnswer))
  return player
}

/** The player has changed something of the profile, whether or not the site's next answer comes through. */
export function changeProfile({ User, ...data }: JsonRecord): void {
  const json = useSession.getState().player?.json
  if (json) setPlayer({ data: { ...json, ...data, User: { ...record(json.User), ...record(User) } } })
}

/** Outlives a restart, so that nobody gets around it. */
export function demandNewPassword(newPassword: boolean): void {
  savePreference('passwordChange', newPassword ? 'true' : undefined)
  useSession.setState({ newPassword })
}

/** Forgets the player: nothing of one player's stays on the phone for the next. `startNavigation` shows the reason. */
export function endSession(endReason?: Text): void {
  void saveSecret(storedSession, undefined)
  if (preference('prefsSocialLoginMethod')) void import('./googleSignIn.ts').then(({ leaveGoogle }) => leaveGoogle())
  demandNewPassword(false)
  dropAllNews()
  useSession.setState(({ number }) => ({ number: number + 1, player: undefined, endReason }))
}

/** Runs when a session begins or ends; features drop there what they hold for a player. */
export const onSessionChange = (callback: (signedIn: boolean) => void): (() => void) =>
  useSession.subscribe((session, before) => {
    if (session.number !== before.number) callback(session.player !== undefined)
  })

/** An answer says that the session is over. Only the first answer of a session can end it. */
export function onSessionLost(message: string, session: number): void {
  if (session === sessionNumber() && isSignedIn()) endSession({ site: message })
}
