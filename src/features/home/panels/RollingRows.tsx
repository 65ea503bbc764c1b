import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useAutoplay, useInView } from '@/ui/autoplay.ts'
import styles from './RollingRows.module.css'

interface Props<Item> {
  items: Item[]
  /** How many rows are visible. If there are more items, they move up one by one, in a loop. */
  rows: number
  /** The height of a row in pixels. */
  height: number
  children: (item: Item) => ReactNode
}

export function RollingRows<Item>({ items, rows, height, children }: Props<Item>) {
  const [inView, container] = useInView()
  const list = useRef<HTMLUListElement>(null)
  const [offset, setOffset] = useState(0)
  const rolls = items.length > rows
  useAutoplay(inView && rolls ? 2 : 0, () => setOffset(offset + 1))
  useLayoutEffect(() => {
    if (offset > 0)
      list.current?.animate({ translate: [`0 ${height}px`, '0 0'] }, { duration: 800, easing: 'ease-in-out' })
  }, [offset, height])

  // Of the moving rows, only the visible ones render, and the one that has just moved out above them.
  const indexes = rolls ? Array.from({ length: rows + 1 }, (_, index) => offset + index - 1) : [...items.keys()]
  return (
    <div ref={container} className={styles.container} style={{ height: Math.min(items.length, rows) * height }}>
      <ul ref={list} style={{ marginTop: rolls ? -height : 0 }} aria-hidden={rolls}>
        {indexes.map((index) => {
          const item = items.at(index % items.length)
          return (
            <li key={index} style={{ height }} data-odd={index % 2 === 1 || undefined}>
              {item && children(item)}
            </li>
          )
        })}
      </ul>
      {/* For screen readers: the moving rows would vanish while they are read. These are transparent, and stay. */}
      {rolls && (
        <ul className={styles.still}>
          {items.slice(0, rows).map((item, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no other key
            <li key={index} style={{ height }}>
              {children(item)}
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
