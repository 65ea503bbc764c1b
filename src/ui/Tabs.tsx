import type { KeyboardEvent, ReactNode } from 'react'
import styles from './Tabs.module.css'

interface Props<Value extends string> {
  label: string
  value: Value
  onChange: (value: Value) => void
  items: { value: Value; label: ReactNode; badge?: number }[]
}

/** The arrow keys, Home and End move along a row, as everywhere. */
function moveAlong(event: KeyboardEvent<HTMLElement>): void {
  const all = [...event.currentTarget.querySelectorAll<HTMLElement>('button')]
  const now = all.indexOf(event.target as HTMLElement)
  const next = { ArrowRight: now + 1, ArrowLeft: now - 1, Home: 0, End: -1 }[event.key]
  if (next === undefined) return
  event.preventDefault()
  const goal = all.at(next % all.length)
  goal?.focus()
  goal?.click()
}

function Row<Value extends string>({ label, value, onChange, items, look }: Props<Value> & { look?: string }) {
  return (
    <div role="tablist" aria-label={label} className={`${styles.row} ${look}`} onKeyDown={moveAlong}>
      {items.map((item) => (
        <button
          key={item.value}
          type="button"
          role="tab"
          aria-selected={item.value === value}
          tabIndex={item.value === value ? 0 : -1}
          onClick={() => onChange(item.value)}
        >
          {item.label}
          {item.badge ? <span className={styles.badge}>{item.badge}</span> : null}
        </button>
      ))}
    </div>
  )
}

/** Parts of one page, of which one shows. */
export const Tabs = <Value extends string>(props: Props<Value>) => <Row {...props} look={styles.tabs} />

/** A choice that narrows what a list shows. */
export const Chips = <Value extends string>(props: Props<Value>) => <Row {...props} look={styles.chips} />
