import styles from './Skeleton.module.css'

interface Props {
  height?: number | string
  width?: number | string
  count?: number
  className?: string
}

export const Skeleton = ({ height = 16, width = 'auto', count = 1, className = '' }: Props) => (
  <div className={styles.stack} data-skeleton aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all are the same
      <span key={index} className={`${styles.bone} ${className}`} style={{ height, width }} />
    ))}
  </div>
)
