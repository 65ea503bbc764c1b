import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { type PushPermission, pushPermission, requestPushPermission } from '@/services/phone/push.ts'
import { onNextPlayer } from '@/services/session.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import styles from './NoticeOffer.module.css'

/** True once the player has closed the offer, until the app restarts. */
let declined = false
onNextPlayer(() => {
  declined = false
})

/** Offers push notifications to players who have neither allowed nor refused them. */
export function NoticeOffer() {
  const t = useTranslate()
  const [permission, setPermission] = useState<PushPermission>()
  useEffect(() => void pushPermission().then(setPermission), [])
  if (permission !== 'prompt' || declined) return null
  return (
    <aside className={`card ${styles.offer}`}>
      <Icon name="bell" size={26} />
      <p className={styles.text}>
        {t('Know at once when a message or your money arrives, even while the app is closed.')}
      </p>
      <IconButton
        icon="close"
        label={t('Not now')}
        onClick={() => {
          declined = true
          setPermission(undefined)
        }}
      />
      <Button className={styles.button} onClick={() => void requestPushPermission().then(setPermission)}>
        {t('Turn on notifications')}
      </Button>
    </aside>
  )
}
