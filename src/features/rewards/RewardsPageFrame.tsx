import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { goBack } from '@/services/route.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import styles from './RewardsPageFrame.module.css'
import { shared } from './shared.ts'

interface Props {
  title: string
  /** Stay visible while the page scrolls. */
  tabs?: ReactNode
  children: ReactNode
}

export function RewardsPageFrame({ title, tabs, children }: Props) {
  const t = useTranslate()
  return (
    <div className={shared.rewards}>
      <header className={styles.header}>
        <IconButton icon="back" label={t('Back')} onClick={goBack} />
        <h1>{title}</h1>
      </header>
      {tabs && (
        <div className={styles.tabs} {...coloursFor('rewardsTabs')}>
          {tabs}
        </div>
      )}
      <div className={styles.content}>{children}</div>
    </div>
  )
}
