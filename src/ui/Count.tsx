import styles from './Count.module.css'

/** How many new things wait; nothing when there are none. */
export const Count = ({ of, className = '' }: { of: number; className?: string }) =>
  of > 0 && (
    <span className={`${styles.count} ${className}`} data-count>
      {of > 99 ? '99+' : of}
    </span>
  )
