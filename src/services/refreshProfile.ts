import { sessionNumber, setPlayer } from './session.ts'
import { site } from './site.ts'

/** News of the player, if there are any; an answer that comes after the session's end changes nothing. */
export async function refreshProfile(): Promise<void> {
  const session = sessionNumber()
  const answer = await site.get('profile', (body) => body).catch(() => undefined)
  if (session === sessionNumber()) setPlayer(answer)
}
