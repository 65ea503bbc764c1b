import styles from './StatusDot.module.css'

/** Red for a live match, blue for an upcoming one, grey for one that has ended. */
export const StatusDot = ({ status }: { status?: string }) => (
  <span className={styles.dot} data-status={status} aria-hidden />
)
