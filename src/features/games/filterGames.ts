import type { Game } from '@/core/game.ts'

/** The games of a type whose name holds the search text. The one of the name `first` stands before the others. */
export function filterGames(games: Game[], type: string, search: string, first = ''): Game[] {
  const wanted = type.toLowerCase().trim()
  const word = search.toLowerCase().trim()
  const all = wanted === '' || wanted === 'all'
  const isWanted = ({ types }: Game) => types.includes(wanted) || (wanted === 'popular' && types.includes('top'))
  const isFirst = ({ name }: Game) => Number(first !== '' && name === first)
  return games
    .filter((game) => (all || isWanted(game)) && game.name.toLowerCase().includes(word))
    .toSorted((one, other) => isFirst(other) - isFirst(one))
}
