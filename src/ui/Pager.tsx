import { useTranslate } from '@/services/language.ts'
import { IconButton } from './IconButton.tsx'
import styles from './Pager.module.css'
import { PrevNext } from './PrevNext.tsx'

interface Props {
  /** The first page is 1. */
  page: number
  pages: number
  onChange: (page: number) => void
}

/** The pages around the one that shows, and the ways to the first, the last and the next ones. */
export function Pager({ page, pages, onChange }: Props) {
  const t = useTranslate()
  const first = Math.max(1, Math.min(page - 1, pages - 2))
  const near = Array.from({ length: Math.min(3, pages) }, (_, index) => first + index)
  if (pages < 2) return null
  return (
    <nav className={styles.pager} aria-label={t('Pages')}>
      <IconButton icon="first" label={t('First')} disabled={page <= 1} onClick={() => onChange(1)} />
      <PrevNext onStep={(by) => onChange(page + by)} first={page <= 1} last={page >= pages}>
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
      </PrevNext>
      <IconButton icon="last" label={t('Last')} disabled={page >= pages} onClick={() => onChange(pages)} />
    </nav>
  )
}
