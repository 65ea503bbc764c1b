import { useTranslate } from '@/services/language.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import type { Promotion } from './api.ts'
import styles from './PromotionDetail.module.css'
import { remainingTime } from './remainingTime.ts'

interface Props {
  promotion: Promotion
  onClose: () => void
}

export function PromotionDetail({ promotion: { name, picture, endless, left, description }, onClose }: Props) {
  const t = useTranslate()
  const time = remainingTime(left).map(({ text, count }) => t(text, { count }))
  return (
    <Dialog open title={name} onClose={onClose} colours="promotion">
      <Picture src={picture} alt="" className={styles.picture} fallback="" eager />
      <p className={styles.time}>
        <Icon name="clock" size={18} />
        <span>{t('remainingTime')}</span>
        <strong>{endless ? t('noTimeLimit') : time.join(' ')}</strong>
      </p>
      {description && <SiteHtml html={description} className={styles.text} />}
    </Dialog>
  )
}
