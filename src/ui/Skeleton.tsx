import styles from './Skeleton.module.css'

interface Props {
  height?: number | string
  width?: number | string
  /** Several of them below each other. */
  count?: number
  className?: string
}

/** Holds the place of what is on its way. */
export const Skeleton = ({ height = 16, width = 'auto', count = 1, className = '' }: Props) => (
  <div className={styles.stack} data-skeleton aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
      <span key={index} className={`${styles.bone} ${className}`} style={{ height, width }} />
    ))}
  </div>
)
