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

/** From this many games on, only the rows near the screen are drawn. */
const many = 30
const columns = 3
/** As many as a phone shows at once. */
const firstCards = 12
/** As in the style sheets of the grid and the card. */
const gap = 10
const captionHeight = 40

/** Games beside and below each other. */
export function GameGrid({ games, ...rest }: Props) {
  if (games.length <= many) return <Cards games={games} {...rest} />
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
  // The page is there sooner when what lies below the screen follows it. Who comes back may have left it down there.
  const cameBack = useRenderedRoute(({ direction }) => direction === 'back')
  const drawn = useDeferredValue(games.length, cameBack ? games.length : firstCards)
  return (
    <div className={styles.grid}>
      {games.slice(0, drawn).map((game) => (
        <GameCard key={gameKey(game)} game={game} onOpen={onOpen} caption={names ? 'below' : 'none'} />
      ))}
    </div>
  )
}
