import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { useLayoutEffect, useRef, useState } from 'react'
import type { Game } from '../../core/game.ts'
import { GameCard } from '../../ui/GameCard.tsx'
import styles from './GameGrid.module.css'

interface Props {
  games: Game[]
  onOpen: (game: Game) => void
  names?: boolean
}

/** From this many games on, only the rows near the screen are drawn. */
const many = 100
const columns = 3

/** Games beside and below each other. */
export function GameGrid(props: Props) {
  return props.games.length > many ? <LongGrid {...props} /> : <Cards {...props} />
}

const Cards = ({ games, onOpen, names = true }: Props) => (
  <div className={styles.grid}>
    {games.map((game) => (
      <GameCard key={`${game.code}/${game.id}`} game={game} onOpen={onOpen} caption={names ? 'below' : 'none'} />
    ))}
  </div>
)

function LongGrid({ games, onOpen, names = true }: Props) {
  const list = useRef<HTMLDivElement>(null)
  const [{ top, width }, setPlace] = useState({ top: 0, width: 328 })
  useLayoutEffect(() => {
    const place = list.current?.getBoundingClientRect()
    if (place) setPlace({ top: place.top + window.scrollY, width: place.width })
  }, [])
  const gap = 10
  const rowHeight = (width - gap * (columns - 1)) / columns + (names ? 40 : 0) + gap
  const rows = useWindowVirtualizer({
    count: Math.ceil(games.length / columns),
    estimateSize: () => rowHeight,
    overscan: 4,
    scrollMargin: top
  })
  return (
    <div ref={list} className={styles.long} style={{ height: rows.getTotalSize() }}>
      {rows.getVirtualItems().map(({ key, index, start }) => (
        <div key={key} className={styles.row} style={{ translate: `0 ${start - top}px` }}>
          <Cards games={games.slice(index * columns, (index + 1) * columns)} onOpen={onOpen} names={names} />
        </div>
      ))}
    </div>
  )
}
