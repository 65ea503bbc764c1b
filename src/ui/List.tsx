import { type ReactNode, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from './EmptyState.tsx'
import styles from './List.module.css'
import { Pager } from './Pager.tsx'
import { SearchField } from './SearchField.tsx'
import { useList } from './useList.ts'
import { VirtualList } from './VirtualList.tsx'

interface Props<Item> {
  items: Item[]
  /** The same for the same item, wherever it stands. */
  getKey: (item: Item) => string | number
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
export function List<Item>({ items, getKey, children, searchIn, pageSize, above, empty }: Props<Item>) {
  const t = useTranslate()
  const top = useRef<HTMLDivElement>(null)
  const { shown, search, pager } = useList(items, searchIn ?? (() => []), pageSize)
  return (
    <div ref={top} className={styles.list}>
      {searchIn && <SearchField {...search} />}
      {above?.(shown)}
      {shown.length === 0 && <EmptyState>{search.value ? t('Nothing found') : (empty ?? t('noDataMsg'))}</EmptyState>}
      {shown.length >= many ? (
        <VirtualList uneven items={shown} getKey={getKey} rowHeight={() => 80} gap={gap}>
          {children}
        </VirtualList>
      ) : (
        <ul className={styles.rows} style={{ gap }}>
          {shown.map((item) => (
            <li key={getKey(item)}>{children(item)}</li>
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
