import styles from './CircleButton.module.css'
import type { IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'

interface Props {
  icon: IconName
  label: string
  onClick: () => void
}

/** For a choice of two or three, such as camera or gallery. */
export const CircleButton = ({ icon, label, onClick }: Props) => (
  <button type="button" className={styles.button} onClick={onClick}>
    <IconCircle icon={icon} size={64} className={styles.circle} />
    {label}
  </button>
)
