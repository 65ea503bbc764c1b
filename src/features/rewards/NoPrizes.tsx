import type { ReactNode } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import emptyBox from './art/empty-box.svg'
import styles from './NoPrizes.module.css'
import { shared } from './shared.ts'

export function NoPrizes({ text, children }: { text: TextKey; children?: ReactNode }) {
  const t = useTranslate()
  return (
    <div className={`${shared.panel} ${styles.none}`}>
      <img src={emptyBox} alt="" width={220} height={165} />
      <p>{t(text)}</p>
      {children}
    </div>
  )
}
