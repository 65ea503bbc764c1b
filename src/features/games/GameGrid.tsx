import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { useDeferredValue, useLayoutEffect, useRef, useState } from 'react'
import { type Game, gameKey } from '@/core/game.ts'
import { inGroups } from '@/core/inGroups.ts'
import { useDrawnRoute } from '@/services/route.ts'
import { GameCard } from '@/ui/GameCard.tsx'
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
  // Cut once for each list, so that a row that has been drawn stays as it is while the list scrolls.
  const rows = inGroups(games, columns)
  return <LongGrid rows={rows} {...rest} />
}

function Cards({ games, onOpen, names = true }: Props) {
  // The page is there sooner when what lies below the screen follows it. Who comes back may have left it down there.
  const cameBack = useDrawnRoute(({ direction }) => direction === 'back')
  const drawn = useDeferredValue(games.length, cameBack ? games.length : firstCards)
  return (
    <div className={styles.grid}>
      {games.slice(0, drawn).map((game) => (
        <GameCard key={gameKey(game)} game={game} onOpen={onOpen} caption={names ? 'below' : 'none'} />
      ))}
    </div>
  )
}

function LongGrid({ rows, names = true, onOpen }: Omit<Props, 'games'> & { rows: Game[][] }) {
  // The view stays the same object while it scrolls: compiled, this would draw its first rows for ever.
  'use no memo'
  const list = useRef<HTMLDivElement>(null)
  const [{ top, width }, setPlace] = useState({ top: 0, width: 328 })
  useLayoutEffect(() => {
    const measure = () => {
      const place = list.current?.getBoundingClientRect()
      if (place) setPlace({ top: place.top + window.scrollY, width: place.width })
    }
    measure()
    window.addEventListener('resize', measure)
    return () => window.removeEventListener('resize', measure)
  }, [])
  const rowHeight = (width - gap * (columns - 1)) / columns + (names ? captionHeight : 0) + gap
  const view = useWindowVirtualizer({
    count: rows.length,
    estimateSize: () => rowHeight,
    overscan: 3,
    scrollMargin: top,
    useFlushSync: false
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the view asks for the height of a row only once
  useLayoutEffect(() => view.measure(), [rowHeight])
  return (
    <div ref={list} className={styles.long} style={{ height: view.getTotalSize() }}>
      {view.getVirtualItems().map(({ index, start }) => (
        <div key={index} className={styles.row} style={{ translate: `0 ${start - top}px` }}>
          <Cards games={rows[index] ?? []} onOpen={onOpen} names={names} />
        </div>
      ))}
    </div>
  )
}
