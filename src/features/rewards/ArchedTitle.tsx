import type { CSSProperties } from 'react'
import styles from './ArchedTitle.module.css'

interface Props {
  children: string
  /** On a golden plate instead of a dark ground. */
  onPlate?: boolean
}

/** Letters that stand alone. All others join their neighbours, or carry marks, and would fall apart on an arch. */
const lonely = /^[\p{Script=Latin}\p{Script=Han}\p{Script=Common}]*$/u

/** Big letters on an arch, which drop into their places one after the other. */
export function ArchedTitle({ children: title, onPlate = false }: Props) {
  const letters = lonely.test(title) ? [...title] : [title]
  const middle = (letters.length - 1) / 2
  const row = (className: string | undefined) => (
    <span className={className} aria-hidden>
      {letters.map((letter, index) => {
        // From -1 at the first letter to 1 at the last one.
        const side = middle === 0 ? 0 : (index - middle) / middle
        const place = { '--side': side, '--turn': index } as CSSProperties
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a letter is its place
          <span key={index} className={styles.letter} style={place}>
            {letter}
          </span>
        )
      })}
    </span>
  )
  return (
    <span
      dir="auto"
      className={styles.title}
      data-plate={onPlate || undefined}
      // Marks above and below a letter take no room.
      style={{ '--count': title.replace(/\p{Mn}/gu, '').length } as CSSProperties}
    >
      <span className="visually-hidden">{title}</span>
      {/* All outlines lie below all letters. */}
      {row(styles.outline)}
      {row(styles.fill)}
    </span>
  )
}
