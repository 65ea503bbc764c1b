import { type ReactNode, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Empty } from './Empty.tsx'
import styles from './List.module.css'
import { LongRows } from './LongRows.tsx'
import { Pager } from './Pager.tsx'
import { SearchField } from './SearchField.tsx'
import { useList } from './useList.ts'

interface Props<Item> {
  items: Item[]
  /** The same for the same item, wherever it stands. */
  keyOf: (item: Item) => string | number
  /** Draws one of them. What it remembers is gone once it has left the screen. */
  children: (item: Item) => ReactNode
  /** The texts of an item that a search looks through; without them there is no search. */
  searchIn?: (item: Item) => string[]
  /** How many stand on a page; without it all stand on one. */
  pageSize?: number
  /** Stands above the rows and knows which ones show: totals, or buttons for all of them. */
  above?: (shown: Item[]) => ReactNode
  empty?: ReactNode
}

/** From this many rows on, only those near the screen are drawn. */
const many = 30
const gap = 8

/** Rows below each other, with a search and pages where they are wanted. */
export function List<Item>({ items, keyOf, children, searchIn, pageSize, above, empty }: Props<Item>) {
  const t = useTranslate()
  const top = useRef<HTMLDivElement>(null)
  const { shown, search, pager } = useList(items, searchIn ?? (() => []), pageSize)
  return (
    <div ref={top} className={styles.list}>
      {searchIn && <SearchField {...search} />}
      {above?.(shown)}
      {shown.length === 0 && <Empty>{search.value ? t('Nothing found') : (empty ?? t('noDataMsg'))}</Empty>}
      {shown.length >= many ? (
        <LongRows uneven items={shown} keyOf={keyOf} rowHeight={() => 80} gap={gap}>
          {children}
        </LongRows>
      ) : (
        <ul className={styles.rows} style={{ gap }}>
          {shown.map((item) => (
            <li key={keyOf(item)}>{children(item)}</li>
          ))}
        </ul>
      )}
      <Pager
        {...pager}
        onChange={(page) => {
          pager.onChange(page)
          // Whoever has read down to the pages sees the first row of the next one.
          if ((top.current?.getBoundingClientRect().top ?? 0) < 0) top.current?.scrollIntoView()
        }}
      />
    </div>
  )
}
