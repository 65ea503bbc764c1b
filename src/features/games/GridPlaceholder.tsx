import { Skeleton } from '@/ui/Skeleton.tsx'
import styles from './GameGrid.module.css'

export const GridPlaceholder = () => (
  <div className={styles.grid}>
    {['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i'].map((index) => (
      <Skeleton key={index} height={144} />
    ))}
  </div>
)
