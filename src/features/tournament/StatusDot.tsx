import styles from './StatusDot.module.css'

/** Glows while a match is being played; other colours stand for one that is over or still to come. */
export const StatusDot = ({ status }: { status?: string }) => (
  <span className={styles.dot} data-status={status} aria-hidden />
)
