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
  /** How high a row is, given the width of the list. */
  rowHeight: (width: number) => number
  /** Rows differ: that is only about their height, and each is measured once it is drawn. */
  uneven?: boolean
  /** Between two rows, in pixels. */
  gap: number
}

/** How high the rows were, for whoever comes back to a list and to where it was left. */
const measured = new WeakMap<object, VirtualItem[]>()

// The library has a hook for the window and one for boxes, which differ in no more than this.
const ofWindow = {
  observeElementRect: observeWindowRect,
  observeElementOffset: observeWindowOffset,
  scrollToFn: windowScroll,
  initialOffset: () => window.scrollY
} as object

/** What scrolls the list: a dialog or a panel, else the window. */
function scrollerOf(list: Element): Element | undefined {
  for (let box = list.parentElement; box && box !== document.body; box = box.parentElement)
    if (/auto|scroll/.test(getComputedStyle(box).overflowY)) return box
  return undefined
}

/** A list of which only the rows near the screen are drawn, however many and however high they are. */
export function VirtualList<Item>({ items, getKey, children, rowHeight, uneven, gap }: Props<Item>) {
  // The view stays the same object while it scrolls: compiled, this would draw its first rows for ever.
  'use no memo'
  const list = useRef<HTMLUListElement>(null)
  const [{ scroller, top, width }, setPlace] = useState<{ scroller?: Element; top: number; width: number }>({
    top: 0,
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
    // What stands above the list may grow or go.
    const observer = new ResizeObserver(measure)
    observer.observe(document.body)
    return () => observer.disconnect()
  }, [])

  const estimate = rowHeight(width)
  const view = useVirtualizer<Element, HTMLLIElement>({
    ...(scroller ? undefined : ofWindow),
    getScrollElement: () => scroller ?? (window as unknown as Element),
    count: items.length,
    getItemKey: (index) => getKey(items[index] as Item, index),
    estimateSize: () => estimate,
    initialMeasurementsCache: measured.get(items),
    scrollMargin: top,
    gap,
    overscan: 3,
    useFlushSync: false
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the view asks for the height of a row only once
  useLayoutEffect(() => view.measure({ keepMeasured: true }), [estimate])
  useLayoutEffect(() => {
    if (uneven) return () => void measured.set(items, view.takeSnapshot())
  }, [uneven, items, view])

  return (
    <ul ref={list} className={styles.rows} style={{ height: view.getTotalSize() }}>
      {view.getVirtualItems().map(({ key, index, start }) => (
        <li
          key={key}
          ref={uneven ? view.measureElement : undefined}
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

/** A component of its own, so that a row that has been drawn stays as it is while the list scrolls. */
const Row = <Item,>({ item, children }: { item: Item; children: (item: Item) => ReactNode }) => children(item)
