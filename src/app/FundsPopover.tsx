import { fundsShortcuts } from '@/core/menus.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { BarPopover } from './BarPopover.tsx'
import styles from './FundsPopover.module.css'
import { followEntry } from './followEntry.ts'

export default function FundsPopover({ open }: { open: boolean }) {
  const t = useTranslate()
  return (
    <BarPopover panel="funds" label={t('MenuFunds')} open={open}>
      <div className={styles.shortcuts}>
        {fundsShortcuts.map((entry) => (
          <button key={entry.icon} type="button" onClick={() => followEntry(entry)}>
            <Icon name={entry.icon} size={24} />
            {t(entry.title)}
          </button>
        ))}
      </div>
    </BarPopover>
  )
}
