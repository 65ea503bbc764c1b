import type { TextKey, UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import type { IconName } from '@/ui/Icon.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import styles from './NoticeDialog.module.css'
import { RewardsDialog } from './RewardsDialog.tsx'

interface Props {
  title: TextKey
  text: UiText
  icon?: IconName
  picture?: string
  button?: TextKey
  onClose: () => void
}

export function NoticeDialog({ title, text, icon, picture, button = 'Ok', onClose }: Props) {
  const t = useTranslate()
  return (
    <RewardsDialog plain title={t(title)} onClose={onClose}>
      <IconCircle icon={icon} size={104} className={styles.circle}>
        <img src={picture} alt="" width={72} height={72} />
      </IconCircle>
      <p className={styles.text}>{t(text)}</p>
      <Button onClick={onClose}>{t(button)}</Button>
    </RewardsDialog>
  )
}
