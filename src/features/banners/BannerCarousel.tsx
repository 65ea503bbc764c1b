import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './BannerCarousel.module.css'
import { type Banner, bannerTarget, siteBanners } from './banners.ts'

// Loaded on the first tap, so that the home page starts faster.
const open = async (banner: Banner) => (await import('./openBanner.ts')).openBanner(banner)

export function BannerCarousel() {
  const t = useTranslate()
  const banners = siteBanners(useSiteRecord())
  if (banners.length === 0) return null
  return (
    <Carousel className={styles.banners} label={t('Promos')} autoplay={4} loop dots arrows over gap={0}>
      {banners.map((banner, index) => {
        const isLink = bannerTarget(banner) !== undefined
        const Frame = isLink ? 'button' : 'div'
        return (
          <Frame
            // biome-ignore lint/suspicious/noArrayIndexKey: banners of a site may have no id
            key={index}
            className={styles.banner}
            data-first={index === 0 || undefined}
            {...(isLink && { type: 'button', onClick: () => void open(banner) })}
          >
            <Picture
              className={styles.picture}
              src={banner.picture}
              alt={banner.title || t('Promos')}
              fallback={<strong className={styles.title}>{banner.title}</strong>}
              eager={index === 0}
            />
          </Frame>
        )
      })}
    </Carousel>
  )
}
