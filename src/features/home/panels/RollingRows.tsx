import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useAutoplay, useInView } from '@/ui/autoplay.ts'
import styles from './RollingRows.module.css'

interface Props<Item> {
  items: Item[]
  /** How many show at once. When there are more, they roll through, one row at a time and without an end. */
  rows: number
  /** Of one row, in pixels. */
  height: number
  children: (item: Item) => ReactNode
}

export function RollingRows<Item>({ items, rows, height, children }: Props<Item>) {
  const [inSight, room] = useInView()
  const list = useRef<HTMLUListElement>(null)
  const [turn, setTurn] = useState(0)
  const rolls = items.length > rows
  useAutoplay(inSight && rolls ? 2 : 0, () => setTurn(turn + 1))
  useLayoutEffect(() => {
    if (turn > 0)
      list.current?.animate({ translate: [`0 ${height}px`, '0 0'] }, { duration: 800, easing: 'ease-in-out' })
  }, [turn, height])

  // The row that leaves stands above those that show. Only these few are drawn, however long the list is.
  const places = rolls ? Array.from({ length: rows + 1 }, (_, index) => turn + index - 1) : [...items.keys()]
  return (
    <div ref={room} className={styles.room} style={{ height: Math.min(items.length, rows) * height }}>
      <ul ref={list} style={{ marginTop: rolls ? -height : 0 }}>
        {places.map((index) => {
          const item = items.at(index % items.length)
          return (
            <li
              key={index}
              style={{ height }}
              data-odd={index % 2 === 1 || undefined}
              aria-hidden={rolls && index < turn}
            >
              {item && children(item)}
            </li>
          )
        })}
      </ul>
    </div>
  )
}
