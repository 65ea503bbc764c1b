import type { Player } from './players.ts'
import type { Session, World } from './world.ts'

// Push messages. Phones have a service for them; the app in a browser listens to the site itself.

export interface Push {
  notification?: { title: string; body: string }
  /** The type says which page the message opens. */
  data: { type: string }
}

interface Listener {
  world: World
  session: Session
  hear: (push: Push) => void
}

const listeners = new Set<Listener>()

/** Returns how to stop. */
export function listen(listener: Listener): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** To one player, or to everybody who has the app of this site. */
export function push(to: Player | World, message: Push): void {
  for (const { world, session, hear } of listeners) if (world === to || session.player === to) hear(message)
}
