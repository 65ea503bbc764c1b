import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { BarPopover } from './BarPopover.tsx'
import styles from './FundsPopover.module.css'
import { fundsShortcuts } from './menus.ts'
import { openMenuEntry } from './openMenuEntry.ts'

export default function FundsPopover({ open }: { open: boolean }) {
  const t = useTranslate()
  return (
    <BarPopover panel="funds" label={t('MenuFunds')} open={open}>
      <div className={styles.shortcuts}>
        {fundsShortcuts.map((entry) => (
          <button key={entry.icon} type="button" onClick={() => openMenuEntry(entry)}>
            <Icon name={entry.icon} size={24} />
            {t(entry.title)}
          </button>
        ))}
      </div>
    </BarPopover>
  )
}
