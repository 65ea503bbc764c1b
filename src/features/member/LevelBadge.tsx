import { useTranslate } from '@/services/language.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './LevelBadge.module.css'
import { levelWithPicture } from './levelWithPicture.ts'

export function LevelBadge({ level }: { level: string }) {
  const t = useTranslate()
  const picture = levelWithPicture(level) ?? 'Silver'
  return (
    <div className={styles.badge}>
      <Picture src={`/assets/imgs/bg_${picture}.png`} alt="" className={styles.background} />
      <strong className={styles.name}>{level ? t('{level} member', { level }) : '-'}</strong>
    </div>
  )
}
