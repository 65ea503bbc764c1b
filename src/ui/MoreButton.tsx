import { Icon } from './Icon.tsx'
import styles from './MoreButton.module.css'

export interface More {
  label: string
  onClick: () => void
}

export const MoreButton = ({ label, onClick }: More) => (
  <button type="button" className={styles.more} onClick={onClick}>
    {label}
    <Icon name="right" size={16} />
  </button>
)
