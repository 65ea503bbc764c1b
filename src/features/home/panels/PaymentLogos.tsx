import type { ImageRef } from '@/core/siteRecord.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './PaymentLogos.module.css'

export function PaymentLogos({ logos }: { logos: ImageRef[] }) {
  return (
    <ul className={styles.logos}>
      {logos.map(({ src, alt }) => (
        <li key={src + alt} className={styles.tile}>
          <Picture className={styles.logo} src={src} alt={alt} fallback={alt} />
        </li>
      ))}
    </ul>
  )
}
