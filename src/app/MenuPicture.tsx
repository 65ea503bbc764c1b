import { Icon, type IconName } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './MenuPicture.module.css'

export function MenuPicture({ icon, picture }: { icon: IconName; picture?: string }) {
  const fallback = <Icon name={icon} size={24} />
  return <Picture className={styles.picture} src={picture} alt="" fallback={fallback} eager />
}
