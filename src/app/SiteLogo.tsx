import { brand } from '@/core/brand.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './SiteLogo.module.css'

export function SiteLogo() {
  const { settings } = useSiteRecord()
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
