import { useSite } from '../../../services/configuration.ts'
import { Picture } from '../../../ui/Picture.tsx'
import styles from './PaymentLogos.module.css'

/** How one can pay here. */
export function PaymentLogos() {
  const { footerPaymentLogos } = useSite()
  if (footerPaymentLogos.length === 0) return null
  return (
    <ul className={styles.logos}>
      {footerPaymentLogos.map(({ src, alt }) => (
        <li key={src + alt} className={styles.tile}>
          <Picture className={styles.logo} src={src} alt={alt} fallback={alt} />
        </li>
      ))}
    </ul>
  )
}
