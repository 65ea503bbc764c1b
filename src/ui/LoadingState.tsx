import styles from './ErrorState.module.css'
import { Spinner } from './Spinner.tsx'

/** As large as `ErrorState`, so that nothing moves if one replaces the other. */
export const LoadingState = () => (
  <div className={`${styles.state} ${styles.loading}`}>
    <Spinner />
  </div>
)
