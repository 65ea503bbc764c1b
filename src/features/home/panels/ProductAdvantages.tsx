import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { Title } from '../Title.tsx'
import styles from './ProductAdvantages.module.css'

const products: [title: TextKey, text: TextKey][] = [
  ['fishingProduct', 'fishingLongText'],
  ['slotsProduct', 'slotsLongText'],
  ['sportBookProduct', 'sportBookLongText'],
  ['rngProduct', 'rngLongText'],
  ['liveCasinoProduct', 'liveCasinoLongText']
]

const colours: Colours = {
  background: 'colorDashboardProductAdvantagesGradient',
  label: 'colorDashboardDetailsText',
  accent: 'dashboardBannerIndicator'
}

export function ProductAdvantages() {
  const t = useTranslate()
  return (
    <section>
      <Title>{t('ProductAdvantagesText')}</Title>
      <div {...colourProps('products', colours)} className={styles.products}>
        <Carousel label={t('ProductAdvantagesText')} autoplay={8} loop dots>
          {[products.slice(0, 2), products.slice(2)].map((page) => (
            <dl key={page[0]?.[0]} className={styles.page}>
              {page.map(([title, text]) => (
                <div key={title}>
                  <dt>{t(title)}</dt>
                  <dd>{t(text)}</dd>
                </div>
              ))}
            </dl>
          ))}
        </Carousel>
      </div>
    </section>
  )
}
