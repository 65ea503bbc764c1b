import { useQuery } from '@tanstack/react-query'
import { newestDraws } from '@/features/lottery/api.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { useHomeData } from '../api.ts'
import { Title } from '../Title.tsx'
import styles from './LotteryResults.module.css'
import panel from './panel.module.css'

/** `row` is for the upper part of a draw with the number, `button` for the lower one with the date. */
const colours: Colours = {
  row: ['colorHkbBgvarne1', 'colorHkbBg1', 'gradientTileTopHalf'],
  'on-row': 'colorHkbText2',
  button: ['colorHkbBgvarne2', 'colorHkbBg2', 'gradientTileBottomHalf'],
  'on-button': 'colorHkbText1'
}

export function LotteryResults({ variant = 'plain' }: { variant?: 'plain' | 'centred' }) {
  const t = useTranslate()
  const isEnabled = useHomeData()?.showLotteryResults ?? false
  const { data: draws, isError } = useQuery({ ...newestDraws, enabled: isEnabled })
  if (!isEnabled || isError || draws?.length === 0) return null
  return (
    <section {...colourProps('newest draws', colours)}>
      {variant === 'plain' ? (
        <Title action={{ label: t('View More'), onClick: () => openPage('lotteryResults') }}>
          {t('Togel Results')}
        </Title>
      ) : (
        <div className={styles.centred}>
          <Title>{t('Togel Results')}</Title>
          <Picture
            className={styles.divider}
            src="/home_info/logo-bottom-border.png"
            alt=""
            fallback={<span className={styles.divider} />}
          />
        </div>
      )}
      {draws ? (
        <Carousel className={panel.strip} label={t('Togel Results')} share={1 / 3} loop autoplay={3}>
          {draws.map((draw) => (
            <article key={draw.market + draw.date} className={styles.draw}>
              <h3 className={styles.market}>{draw.market}</h3>
              <strong className={styles.number}>{draw.number}</strong>
              <p className={styles.date}>{draw.date}</p>
            </article>
          ))}
        </Carousel>
      ) : (
        <Skeleton height={125} />
      )}
    </section>
  )
}
