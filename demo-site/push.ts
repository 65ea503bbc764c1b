import type { Player } from './players.ts'
import type { Session, World } from './world.ts'

// Push messages. In a browser, the app receives them from the demo site instead of a push service.

export interface Push {
  notification?: { title: string; body: string }
  /** The type determines which page the notification opens. */
  data: { type: string }
}

interface Listener {
  world: World
  session: Session
  receive: (push: Push) => void
}

const listeners = new Set<Listener>()

/** Returns a function that removes the listener. */
export function listen(listener: Listener): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Sends to one player, or to everybody in a world. */
export function push(to: Player | World, message: Push): void {
  for (const { world, session, receive } of listeners) if (world === to || session.player === to) receive(message)
}
