import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './BannerCarousel.module.css'
import { type Banner, siteBanners } from './banners.ts'

/** What a banner may lead to comes with the first tap on one. */
const open = async (banner: Banner) => (await import('./openBanner.ts')).openBanner(banner)

/** The site's advertisements, one at a time across the whole width. All have one height, so the page stands still. */
export function BannerCarousel() {
  const t = useTranslate()
  const banners = siteBanners(useSite())
  if (banners.length === 0) return null
  return (
    <Carousel className={styles.banners} label={t('Promos')} autoplay={4} loop dots arrows over gap={0}>
      {banners.map((banner, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a site may leave the numbers of its banners out
          key={index}
          type="button"
          className={styles.banner}
          data-first={index === 0 || undefined}
          onClick={() => void open(banner)}
        >
          <Picture
            className={styles.picture}
            src={banner.picture}
            alt={banner.title || t('Promos')}
            fallback={<strong className={styles.title}>{banner.title}</strong>}
            eager={index === 0}
          />
        </button>
      ))}
    </Carousel>
  )
}
