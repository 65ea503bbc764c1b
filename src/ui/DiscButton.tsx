import styles from './DiscButton.module.css'
import { Icon, type IconName } from './Icon.tsx'

interface Props {
  icon: IconName
  label: string
  onClick: () => void
}

/** One of two or three ways on, such as the camera or the gallery: a disc with its name below. */
export const DiscButton = ({ icon, label, onClick }: Props) => (
  <button type="button" className={styles.button} onClick={onClick}>
    <span className={styles.disc}>
      <Icon name={icon} size={28} />
    </span>
    {label}
  </button>
)
