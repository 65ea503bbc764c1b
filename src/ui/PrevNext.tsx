import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { IconButton } from './IconButton.tsx'

interface Props {
  onStep: (by: 1 | -1) => void
  /** There is nothing before, or after, what shows. */
  first?: boolean
  last?: boolean
  /** Stands between the two. */
  children?: ReactNode
}

/** Back and on, a step at a time. They stand in the row of whoever draws them. */
export function PrevNext({ onStep, first, last, children }: Props) {
  const t = useTranslate()
  return (
    <>
      <IconButton icon="left" label={t('Previous')} disabled={first} onClick={() => onStep(-1)} />
      {children}
      <IconButton icon="right" label={t('Next')} disabled={last} onClick={() => onStep(1)} />
    </>
  )
}
