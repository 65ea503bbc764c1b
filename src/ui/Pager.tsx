import { useTranslate } from '../services/language.ts'
import styles from './Pager.module.css'

interface Props {
  /** The first page is 1. */
  page: number
  pages: number
  onChange: (page: number) => void
}

export function Pager({ page, pages, onChange }: Props) {
  const t = useTranslate()
  const step = (label: string, goal: number) => (
    <button type="button" disabled={goal < 1 || goal > pages || goal === page} onClick={() => onChange(goal)}>
      {t(label)}
    </button>
  )
  const first = Math.max(1, Math.min(page - 1, pages - 2))
  const near = Array.from({ length: Math.min(3, pages) }, (_, place) => first + place)
  return (
    <nav className={styles.pager} aria-label={t('Pages')}>
      {step('First', 1)}
      {step('Previous', page - 1)}
      {near.map((goal) => (
        <button
          key={goal}
          type="button"
          aria-current={goal === page ? 'page' : undefined}
          onClick={() => goal !== page && onChange(goal)}
        >
          {goal}
        </button>
      ))}
      {step('Next', page + 1)}
      {step('Last', pages)}
    </nav>
  )
}
