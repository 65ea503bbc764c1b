import styles from './CountBadge.module.css'

export const CountBadge = ({ value, className = '' }: { value: number; className?: string }) =>
  value > 0 && (
    <span className={`${styles.count} ${className}`} data-count>
      {value > 99 ? '99+' : value}
    </span>
  )
