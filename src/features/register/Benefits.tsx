import { Popover } from '@base-ui/react/popover'
import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Benefits.module.css'

export function Benefits({ titles }: { titles: string[] }) {
  const t = useTranslate()
  const [open, setOpen] = useState(false)
  if (titles.length === 0) return null
  return (
    <Popover.Root open={open} onOpenChange={(now) => setOpen(now)} modal="trap-focus">
      <Popover.Trigger className={styles.trigger}>
        <Icon name="reward" size={18} />
        {t('memberBenefitsText')}
      </Popover.Trigger>
      <Popover.Portal>
        <Popover.Backdrop className="backdrop" />
        <Popover.Positioner className={styles.positioner} align="end" sideOffset={10} collisionPadding={12}>
          <Popover.Popup
            className={`popup popover ${styles.popover}`}
            onClick={() => setOpen(false)}
            {...coloursFor('benefits')}
          >
            <Popover.Arrow className={styles.arrow} />
            <div className={styles.content}>
              <Popover.Title className={styles.title}>{t('memberbenefit')}</Popover.Title>
              <ul className={styles.titles}>
                {titles.map((title) => (
                  <li key={title}>{title}</li>
                ))}
              </ul>
            </div>
            {/* For screen readers. Base UI keeps the focus inside only if there is a `Popover.Close`. */}
            <Popover.Close className="visually-hidden">{t('Close')}</Popover.Close>
          </Popover.Popup>
        </Popover.Positioner>
      </Popover.Portal>
    </Popover.Root>
  )
}
