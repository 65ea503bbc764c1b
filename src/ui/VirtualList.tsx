import {
  observeWindowOffset,
  observeWindowRect,
  useVirtualizer,
  type VirtualItem,
  windowScroll
} from '@tanstack/react-virtual'
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import styles from './VirtualList.module.css'

interface Props<Item> {
  items: Item[]
  getKey: (item: Item, index: number) => string | number
  children: (item: Item) => ReactNode
  /** The height of a row in a list of this width. */
  rowHeight: (width: number) => number
  /** The heights differ: `rowHeight` is an estimate, and each row is measured once it is rendered. */
  uneven?: boolean
  /** In pixels. */
  gap: number
}

/** The row heights of earlier lists. After "back", the list needs them to restore the scroll position. */
const savedHeights = new WeakMap<object, VirtualItem[]>()

// The library has one hook for the window and one for elements. These options are the only difference.
const windowOptions = {
  observeElementRect: observeWindowRect,
  observeElementOffset: observeWindowOffset,
  scrollToFn: windowScroll,
  initialOffset: () => window.scrollY
} as object

/** The dialog or panel that scrolls the list. Undefined if the window does. */
function scrollerOf(list: Element): Element | undefined {
  for (let element = list.parentElement; element && element !== document.body; element = element.parentElement)
    if (/auto|scroll/.test(getComputedStyle(element).overflowY)) return element
  return undefined
}

/** Renders only the rows near the screen. */
export function VirtualList<Item>({ items, getKey, children, rowHeight, uneven, gap }: Props<Item>) {
  // The virtualizer is the same object after each scroll, so the React Compiler would never update the rows.
  'use no memo'
  const list = useRef<HTMLUListElement>(null)
  const [{ scroller, top, width }, setPlace] = useState<{ scroller?: Element; top: number; width: number }>({
    top: 0,
    // On most phones, until the list is measured.
    width: 328
  })
  useLayoutEffect(() => {
    const element = list.current as HTMLUListElement
    const scroller = scrollerOf(element)
    const measure = () => {
      const place = element.getBoundingClientRect()
      const start = scroller ? scroller.getBoundingClientRect().top - scroller.scrollTop : -window.scrollY
      const next = { scroller, top: Math.round(place.top - start), width: place.width }
      setPlace((now) => (now.top === next.top && now.width === next.width && now.scroller === scroller ? now : next))
    }
    measure()
    // The list moves if the content above changes its height.
    const observer = new ResizeObserver(measure)
    observer.observe(document.body)
    return () => observer.disconnect()
  }, [])

  const estimate = rowHeight(width)
  const virtualizer = useVirtualizer<Element, HTMLLIElement>({
    ...(scroller ? undefined : windowOptions),
    getScrollElement: () => scroller ?? (window as unknown as Element),
    count: items.length,
    getItemKey: (index) => getKey(items[index] as Item, index),
    estimateSize: () => estimate,
    initialMeasurementsCache: savedHeights.get(items),
    scrollMargin: top,
    gap,
    overscan: 3,
    useFlushSync: false
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the virtualizer reads each estimate only once
  useLayoutEffect(() => virtualizer.measure({ keepMeasured: true }), [estimate])
  useLayoutEffect(() => {
    if (uneven) return () => void savedHeights.set(items, virtualizer.takeSnapshot())
  }, [uneven, items, virtualizer])

  return (
    <ul ref={list} className={styles.rows} style={{ height: virtualizer.getTotalSize() }}>
      {virtualizer.getVirtualItems().map(({ key, index, start }) => (
        <li
          key={key}
          ref={uneven ? virtualizer.measureElement : undefined}
          data-index={index}
          aria-setsize={items.length}
          aria-posinset={index + 1}
          style={{ translate: `0 ${start - top}px` }}
        >
          <Row item={items[index] as Item}>{children}</Row>
        </li>
      ))}
    </ul>
  )
}

/** A component of its own, so that rows do not render again while the list scrolls. */
const Row = <Item,>({ item, children }: { item: Item; children: (item: Item) => ReactNode }) => children(item)
