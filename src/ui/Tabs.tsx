import type { KeyboardEvent, ReactNode } from 'react'
import { CountBadge } from './CountBadge.tsx'
import styles from './Tabs.module.css'

interface Props<Value extends string> {
  label: string
  value: Value
  onChange: (value: Value) => void
  items: { value: Value; label: ReactNode; badge?: number }[]
  className?: string
}

/** The arrow keys, Home and End choose another tab. */
function chooseByKey(event: KeyboardEvent<HTMLElement>): void {
  const all = [...event.currentTarget.querySelectorAll<HTMLElement>('button')]
  const now = all.indexOf(event.target as HTMLElement)
  const forward = getComputedStyle(event.currentTarget).direction === 'rtl' ? -1 : 1
  const next = { ArrowRight: now + forward, ArrowLeft: now - forward, Home: 0, End: -1 }[event.key]
  if (next === undefined) return
  event.preventDefault()
  const target = all.at(next % all.length)
  target?.focus()
  target?.click()
}

/** Scrolls only the row to the chosen tab: `scrollIntoView` would also scroll the page. */
function scrollRowTo(chosen: HTMLElement | null): void {
  const row = chosen?.parentElement
  if (row) row.scrollLeft = chosen.offsetLeft - (row.clientWidth - chosen.offsetWidth) / 2
}

function Row<Value extends string>({ label, value, onChange, items, className = '' }: Props<Value>) {
  const known = items.some((item) => item.value === value)
  return (
    <div role="tablist" aria-label={label} className={`${styles.row} ${className}`} onKeyDown={chooseByKey}>
      {items.map((item, index) => {
        const chosen = item.value === value
        return (
          <button
            key={item.value}
            type="button"
            role="tab"
            ref={chosen ? scrollRowTo : undefined}
            aria-selected={chosen}
            tabIndex={chosen || (!known && index === 0) ? 0 : -1}
            onClick={() => onChange(item.value)}
          >
            {item.label}
            <CountBadge value={item.badge ?? 0} />
          </button>
        )
      })}
    </div>
  )
}

/** Switches between the parts of a page. */
export const Tabs = <Value extends string>({ className = '', ...props }: Props<Value>) => (
  <Row {...props} className={`${styles.tabs} ${className}`} />
)

/** Filters a list. */
export const Chips = <Value extends string>({ className = '', ...props }: Props<Value>) => (
  <Row {...props} className={`${styles.chips} ${className}`} />
)
