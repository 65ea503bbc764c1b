import { useDeferredValue, useState } from 'react'

export interface ListView<Item> {
  /** What belongs on the page that shows. */
  shown: Item[]
  search: { value: string; onChange: (text: string) => void }
  pager: { page: number; pages: number; onChange: (page: number) => void }
}

/** Narrows a list to what has the wanted words in one of its texts, and cuts it into pages. */
export function useList<Item>(
  items: Item[],
  searchIn: (item: Item) => string[],
  pageSize = Number.POSITIVE_INFINITY
): ListView<Item> {
  const [search, setSearch] = useState('')
  const [wantedPage, setPage] = useState(1)
  // Letters show at once; a long list follows them.
  const words = useDeferredValue(search).trim().toLowerCase()
  const found =
    words === '' ? items : items.filter((item) => searchIn(item).some((text) => text.toLowerCase().includes(words)))
  const pages = Math.max(1, Math.ceil(found.length / pageSize))
  // A search, or a new answer of the site, may leave fewer pages than the player has turned.
  const page = Math.min(wantedPage, pages)
  return {
    shown: pages === 1 ? found : found.slice((page - 1) * pageSize, page * pageSize),
    search: {
      value: search,
      onChange: (text) => {
        setSearch(text)
        setPage(1)
      }
    },
    pager: { page, pages, onChange: setPage }
  }
}
