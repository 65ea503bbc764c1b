import { Icon, type IconName } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './MenuPicture.module.css'

/** The drawing of a menu entry: the site's own picture where it has one, else the icon. */
export function MenuPicture({ icon, picture }: { icon: IconName; picture?: string }) {
  const drawing = <Icon name={icon} size={24} />
  return <Picture className={styles.picture} src={picture} alt="" fallback={drawing} eager />
}
