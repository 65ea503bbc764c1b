import type { Game } from '@/core/game.ts'

/** `first` is the name of a game that comes before the others. */
export function filterGames(games: Game[], type: string, search: string, first = ''): Game[] {
  const wantedType = type.toLowerCase().trim()
  const searchText = search.toLowerCase().trim()
  const all = wantedType === '' || wantedType === 'all'
  const hasType = ({ types }: Game) => types.includes(wantedType) || (wantedType === 'popular' && types.includes('top'))
  const isFirst = ({ name }: Game) => Number(first !== '' && name === first)
  return games
    .filter((game) => (all || hasType(game)) && game.name.toLowerCase().includes(searchText))
    .toSorted((one, other) => isFirst(other) - isFirst(one))
}
