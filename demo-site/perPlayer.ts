import type { Player } from './players.ts'

/** State for each player: `const purses = perPlayer(newPurse)`, then `purses(player)`. */
export function perPlayer<T>(create: (player: Player) => T): (player: Player) => T {
  const states = new WeakMap<Player, T>()
  return (player) => {
    const state = states.get(player) ?? create(player)
    states.set(player, state)
    return state
  }
}
