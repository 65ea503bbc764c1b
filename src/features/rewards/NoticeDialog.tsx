import type { Text, TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Disc } from '@/ui/Disc.tsx'
import type { IconName } from '@/ui/Icon.tsx'
import styles from './NoticeDialog.module.css'
import { RewardsDialog } from './RewardsDialog.tsx'

interface Props {
  title: TextKey
  text: Text
  icon?: IconName
  picture?: string
  button?: TextKey
  onClose: () => void
}

/** Something has worked out. */
export function NoticeDialog({ title, text, icon, picture, button = 'Ok', onClose }: Props) {
  const t = useTranslate()
  return (
    <RewardsDialog plain title={t(title)} onClose={onClose}>
      <Disc icon={icon} size={104} className={styles.disc}>
        <img src={picture} alt="" width={72} height={72} />
      </Disc>
      <p className={styles.text}>{t(text)}</p>
      <Button onClick={onClose}>{t(button)}</Button>
    </RewardsDialog>
  )
}
