import type { TextKey } from '@/locales/keys.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { type HomeInfoCard, useHomeData } from '../api.ts'
import { Title } from '../Title.tsx'
import styles from './InfoCards.module.css'
import { Jackpot } from './Jackpot.tsx'

interface Variant {
  /** Shows the name of a card above its picture, below it, at both places or not at all. */
  names: ('above' | 'below')[]
  colours?: Colours
}

const gradientNames: Colours = { 'title-gradient': 'colorDashboardPromoBannerText' }

const variants = {
  pictures: { names: [] },
  named: { names: ['below'], colours: gradientNames },
  namedTwice: { names: ['above', 'below'], colours: gradientNames },
  /** Each card in a box. */
  boxed: { names: ['above', 'below'], colours: { ...gradientNames, card: 'colorDashboardTransactionBg' } },
  /** All cards in one box, below the jackpot. */
  bonus: { names: ['above'], colours: { background: ['colorDashboardSampleBanner', 'colorHkgbBg'] } },
  /** A carousel. */
  row: { names: [], colours: { card: 'colorDashboardRecommanderGamesTileBorderAndShadow' } }
} satisfies Record<string, Variant>

export function InfoCards({ variant, title }: { variant: keyof typeof variants; title?: TextKey }) {
  const t = useTranslate()
  const cards = (useHomeData()?.infoCards ?? []).filter(({ picture, title }) => picture || title)
  const { names, colours = {} }: Variant = variants[variant]
  const hasJackpot = useConfiguration(({ remote }) => variant === 'bonus' && remote?.showProgressJackpot)
  if (cards.length === 0 && !hasJackpot) return null
  const content = cards.map((card, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two cards may be the same
    <Card key={index} card={card} names={names} boxed={variant === 'boxed' || variant === 'row'} />
  ))
  return (
    <section {...colourProps(`info cards ${variant}`, colours)}>
      {title && <Title>{t(title)}</Title>}
      {variant === 'row' ? (
        <Carousel label={t('Promos')} share={0.78}>
          {content}
        </Carousel>
      ) : (
        <div className={`${styles.cards} ${styles[variant]}`}>
          {hasJackpot && <Jackpot />}
          {content}
        </div>
      )}
    </section>
  )
}

function Card({ card, names, boxed }: { card: HomeInfoCard; names: Variant['names']; boxed: boolean }) {
  /** Screen readers read the name only once. */
  const name = (isRepeated: boolean) =>
    card.title && (
      <strong className={styles.name} aria-hidden={isRepeated}>
        {card.title}
      </strong>
    )
  return (
    <article className={`${styles.card} ${boxed ? `card ${styles.frame}` : ''}`}>
      {names.includes('above') && name(false)}
      <Picture
        className={styles.picture}
        src={card.picture}
        alt={names.length > 0 ? '' : card.title}
        fallback={<span className={styles.missing}>{names.length === 0 && card.title}</span>}
      />
      {names.includes('below') && name(names.includes('above'))}
    </article>
  )
}
