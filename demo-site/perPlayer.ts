import type { Player } from './players.ts'

/** State for each player: `const purses = perPlayer(newPurse)`, then `purses(player)`. */
export function perPlayer<T>(create: (player: Player) => T): (player: Player) => T {
  const states = new WeakMap<Player, { state: T }>()
  return (player) => {
    const entry = states.get(player) ?? { state: create(player) }
    states.set(player, entry)
    return entry.state
  }
}
