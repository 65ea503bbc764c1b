/** `pays` is a multiple of the bet. `shows` is the result that the page displays. */
export interface Round<Shows = unknown> {
  pays: number
  shows: Shows
}

/** Returns undefined for an unknown choice. */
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
