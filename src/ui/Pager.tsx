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

export function Pager({ page, pages, onChange }: Props) {
  const t = useTranslate()
  const first = Math.max(1, Math.min(page - 1, pages - 2))
  const nearby = Array.from({ length: Math.min(3, pages) }, (_, index) => first + index)
  if (pages < 2) return null
  return (
    <nav className={styles.pager} aria-label={t('Pages')}>
      <IconButton icon="first" label={t('First')} disabled={page <= 1} onClick={() => onChange(1)} />
      <PrevNext onStep={(by) => onChange(page + by)} first={page <= 1} last={page >= pages}>
        {nearby.map((target) => (
          <button
            key={target}
            type="button"
            aria-current={target === page ? 'page' : undefined}
            onClick={() => target !== page && onChange(target)}
          >
            {target}
          </button>
        ))}
      </PrevNext>
      <IconButton icon="last" label={t('Last')} disabled={page >= pages} onClick={() => onChange(pages)} />
    </nav>
  )
}
