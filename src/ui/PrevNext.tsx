import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { IconButton } from './IconButton.tsx'

interface Props {
  onStep: (by: 1 | -1) => void
  /** Disable "Previous" and "Next". */
  first?: boolean
  last?: boolean
  /** Content between the buttons. */
  children?: ReactNode
}

/** Renders no element around the buttons: the parent lays them out. */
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
