import { useDeferredValue } from 'react'
import { chunk } from '@/core/chunk.ts'
import { type Game, gameKey } from '@/core/game.ts'
import { useRenderedRoute } from '@/services/route.ts'
import { GameCard } from '@/ui/GameCard.tsx'
import { VirtualList } from '@/ui/VirtualList.tsx'
import styles from './GameGrid.module.css'

interface Props {
  games: Game[]
  onOpen: (game: Game) => void
  names?: boolean
}

/** A longer list renders only the rows near the screen. */
const virtualFrom = 30
const columns = 3
/** A phone shows at most this many at once. */
const firstCards = 12
/** Heights and gaps in px, as in the style sheets of `GameGrid` and `GameCard`. */
const gap = 10
const captionHeight = 40

export function GameGrid({ games, ...rest }: Props) {
  if (games.length <= virtualFrom) return <Cards games={games} {...rest} />
  const caption = rest.names === false ? 0 : captionHeight
  return (
    <VirtualList
      items={chunk(games, columns)}
      getKey={(_, index) => index}
      rowHeight={(width) => (width - gap * (columns - 1)) / columns + caption}
      gap={gap}
    >
      {(row) => <Cards games={row} {...rest} />}
    </VirtualList>
  )
}

function Cards({ games, onOpen, names = true }: Props) {
  // Render the first cards at once and the others later. After "back", render all: the page may be scrolled down.
  const cameBack = useRenderedRoute(({ direction }) => direction === 'back')
  const rendered = useDeferredValue(games.length, cameBack ? games.length : firstCards)
  return (
    <div className={styles.grid}>
      {games.slice(0, rendered).map((game) => (
        <GameCard key={gameKey(game)} game={game} onOpen={onOpen} caption={names ? 'below' : 'none'} />
      ))}
    </div>
  )
}
