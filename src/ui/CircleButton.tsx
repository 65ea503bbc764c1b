import styles from './CircleButton.module.css'
import type { IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'

interface Props {
  icon: IconName
  label: string
  onClick: () => void
}

/** One of two or three ways on, such as the camera or the gallery: a disc with its name below. */
export const CircleButton = ({ icon, label, onClick }: Props) => (
  <button type="button" className={styles.button} onClick={onClick}>
    <IconCircle icon={icon} size={64} className={styles.disc} />
    {label}
  </button>
)
