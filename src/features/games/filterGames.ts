import type { Game } from '@/core/game.ts'
import { searchable } from '@/ui/useList.ts'

/** `first` is the name of a game that comes before the others. */
export function filterGames(games: Game[], type: string, search: string, first = ''): Game[] {
  const wantedType = type.toLowerCase().trim()
  const searchText = searchable(search).trim()
  const all = wantedType === '' || wantedType === 'all'
  const hasType = ({ types }: Game) => types.includes(wantedType) || (wantedType === 'popular' && types.includes('top'))
  const isFirst = ({ name }: Game) => Number(first !== '' && name === first)
  return games
    .filter((game) => (all || hasType(game)) && searchable(game.name).includes(searchText))
    .toSorted((one, other) => isFirst(other) - isFirst(one))
}
