import styles from './ErrorState.module.css'
import { Spinner } from './Spinner.tsx'

/** Stands in the place of what is on its way, as large as `Failure`, so that nothing moves between the two. */
export const LoadingState = () => (
  <div className={`${styles.room} ${styles.waiting}`}>
    <Spinner />
  </div>
)
