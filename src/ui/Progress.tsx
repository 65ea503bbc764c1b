import styles from './Progress.module.css'

interface Props {
  /** What is under way. */
  label: string
  /** How much of it is done, in per cent. The bar keeps to its ends, whatever comes. */
  value: number
}

/** A bar that fills while something nears its end. */
export const Progress = ({ label, value }: Props) => (
  <progress className={styles.bar} aria-label={label} max={100} value={Math.min(Math.max(value, 0), 100)} />
)
