/** What one bet came to: how many times the bet is paid, and what the player sees of it. */
export interface Round<Shows = unknown> {
  pays: number
  shows: Shows
}

/** The rules of a game: a round by chance, or none for a choice that the game does not know. */
export type Rules<Shows = unknown> = (choice: string, chance: () => number) => Round<Shows> | undefined

export const pickByWeight = (weights: number[], chance: () => number): number => {
  let rest = chance() * weights.reduce((sum, weight) => sum + weight, 0)
  return Math.max(
    0,
    weights.findIndex((weight) => {
      rest -= weight
      return rest < 0
    })
  )
}
