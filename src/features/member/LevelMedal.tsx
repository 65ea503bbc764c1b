import { Picture } from '@/ui/Picture.tsx'
import styles from './LevelMedal.module.css'

const medals = ['Regular', 'Silver', 'Gold', 'Platinum']

export function LevelMedal({ level }: { level: string }) {
  const medal = medals.find((name) => name.toLowerCase() === level.toLowerCase())
  if (!medal) return null
  return <Picture src={`/assets/imgs/member_level_${medal}.png`} alt="" className={styles.medal} fallback={<span />} />
}
