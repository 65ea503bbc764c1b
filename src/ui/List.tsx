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
  /** Must not depend on the position of the item. */
  getKey: (item: Item) => string | number
  /** Renders an item. In a long list, an item loses its state when it leaves the screen. */
  children: (item: Item) => ReactNode
  /** The texts of an item that a search looks through. Without this function, the list has no search field. */
  searchIn?: (item: Item) => string[]
  /** Without a page size, all items are on one page. */
  pageSize?: number
  /** Renders content above the rows, such as totals. */
  above?: (shown: Item[]) => ReactNode
  empty?: ReactNode
}

/** With at least this many rows, only those near the screen are rendered. */
const virtualFrom = 30
const gap = 8

export function List<Item>({ items, getKey, children, searchIn, pageSize, above, empty }: Props<Item>) {
  const t = useTranslate()
  const top = useRef<HTMLDivElement>(null)
  const { shown, search, pager } = useList(items, searchIn ?? (() => []), pageSize)
  return (
    <div ref={top} className={styles.list}>
      {searchIn && <SearchField {...search} />}
      {above?.(shown)}
      {shown.length === 0 && <EmptyState>{search.value ? t('Nothing found') : (empty ?? t('noDataMsg'))}</EmptyState>}
      {shown.length >= virtualFrom ? (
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
          // The page numbers are below the rows. Scroll back to the first row of the new page.
          if ((top.current?.getBoundingClientRect().top ?? 0) < 0) top.current?.scrollIntoView()
        }}
      />
    </div>
  )
}
