import type { CSSProperties } from 'react'
import styles from './ArchedTitle.module.css'

interface Props {
  children: string
  /** On a gold ribbon instead of a dark background. */
  onRibbon?: boolean
}

/** Scripts whose letters can be placed one by one. In others the letters join, or have marks, and would fall apart. */
const separable = /^[\p{Script=Latin}\p{Script=Han}\p{Script=Common}]*$/u

export function ArchedTitle({ children: title, onRibbon = false }: Props) {
  const letters = separable.test(title) ? [...title] : [title]
  const middle = (letters.length - 1) / 2
  const row = (className: string | undefined) => (
    <span className={className} aria-hidden>
      {letters.map((letter, index) => {
        // From -1 at the first letter to 1 at the last one.
        const side = middle === 0 ? 0 : (index - middle) / middle
        const place = { '--side': side, '--index': index } as CSSProperties
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a letter has no id but its position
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
      data-ribbon={onRibbon || undefined}
      // Marks above and below a letter have no width.
      style={{ '--count': title.replace(/\p{Mn}/gu, '').length } as CSSProperties}
    >
      <span className="visually-hidden">{title}</span>
      {/* The outline of a letter must not cover its neighbours. */}
      {row(styles.outline)}
      {row(styles.fill)}
    </span>
  )
}
