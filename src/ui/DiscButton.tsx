import { Disc } from './Disc.tsx'
import styles from './DiscButton.module.css'
import type { IconName } from './Icon.tsx'

interface Props {
  icon: IconName
  label: string
  onClick: () => void
}

/** One of two or three ways on, such as the camera or the gallery: a disc with its name below. */
export const DiscButton = ({ icon, label, onClick }: Props) => (
  <button type="button" className={styles.button} onClick={onClick}>
    <Disc icon={icon} size={64} className={styles.disc} />
    {label}
  </button>
)
