import { Picture } from '@/ui/Picture.tsx'
import styles from './LevelMedal.module.css'
import { levelWithPicture } from './levelWithPicture.ts'

export function LevelMedal({ level }: { level: string }) {
  const medal = levelWithPicture(level)
  if (!medal) return null
  return <Picture src={`/assets/imgs/member_level_${medal}.png`} alt="" className={styles.medal} fallback={<span />} />
}
