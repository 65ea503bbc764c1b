import { useTranslate } from '@/services/language.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './LevelBadge.module.css'

const known = ['Regular', 'Silver', 'Gold', 'Platinum']

/** The name of a level on the ground that the site has painted for it. */
export function LevelBadge({ level }: { level: string }) {
  const t = useTranslate()
  const ground = known.includes(level) ? level : 'Silver'
  return (
    <div className={styles.badge}>
      <Picture src={`/assets/imgs/bg_${ground}.png`} alt="" className={styles.ground} />
      <strong className={styles.name}>{level ? t('{level} member', { level }) : '-'}</strong>
    </div>
  )
}
