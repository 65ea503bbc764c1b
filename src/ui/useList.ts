import { useDeferredValue, useState } from 'react'
import { latinDigits } from '@/core/latinDigits.ts'

export interface ListView<Item> {
  /** The items of the current page. */
  shown: Item[]
  search: { value: string; onChange: (text: string) => void; found: number }
  pager: { page: number; pages: number; onChange: (page: number) => void }
}

/**
 * Prepares a text and the search for it: on the screen, a line break and a non-breaking space look like any other space, and
 * the player's keyboard may have other digits.
 */
export const searchable = (text: string): string => latinDigits(text.toLowerCase().replace(/\s+/g, ' '))

/** Filters a list by a search text and splits it into pages. */
export function useList<Item>(
  items: Item[],
  searchIn: (item: Item) => string[],
  pageSize = Number.POSITIVE_INFINITY
): ListView<Item> {
  const [search, setSearch] = useState('')
  const [chosenPage, setPage] = useState(1)
  // The search field updates at once. A long list may follow later.
  const searchText = searchable(useDeferredValue(search)).trim()
  const found =
    searchText === '' ? items : items.filter((item) => searchable(searchIn(item).join(' ')).includes(searchText))
  const pages = Math.max(1, Math.ceil(found.length / pageSize))
  // After a search or with new data, the chosen page may no longer exist.
  const page = Math.min(chosenPage, pages)
  return {
    shown: pages === 1 ? found : found.slice((page - 1) * pageSize, page * pageSize),
    search: {
      value: search,
      onChange: (text) => {
        setSearch(text)
        setPage(1)
      },
      found: found.length
    },
    pager: { page, pages, onChange: setPage }
  }
}
