import { brand } from '@/core/brand.ts'
import { useSite } from '@/services/configuration.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './SiteLogo.module.css'

export function SiteLogo() {
  const { settings } = useSite()
  const file = settings?.websiteLogo_mobile
  const name = settings?.webTitle || brand.name
  return (
    <Picture
      className={styles.logo}
      src={file && `/ImageFile/${file}`}
      alt={name}
      fallback={<strong className={styles.name}>{name}</strong>}
      eager
    />
  )
}
