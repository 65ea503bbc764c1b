import type { CSSProperties, ReactNode } from 'react'
import { chunk } from '@/core/chunk.ts'
import type { Game } from '@/core/game.ts'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { useHomeData } from './api.ts'
import styles from './Games.module.css'
import { frameColours, type GamesVariant, gamesVariant } from './gamesVariants.ts'
import { HomeGame } from './HomeGame.tsx'
import panel from './panels/panel.module.css'
import { Title } from './Title.tsx'

export type GameList = 'hotGames' | 'newGames' | 'recommendedGames' | 'hotRecommendedGames'

interface Props {
  list: GameList
  title?: TextKey
  /** On some sites the title is always Indonesian. The subtitle translates it. */
  subtitle?: TextKey
  variant: GamesVariant
}

export function Games({ list, title, subtitle, variant }: Props) {
  const t = useTranslate()
  const games = useHomeData()?.[list] ?? []
  if (games.length === 0) return null
  const translation = subtitle ? t(subtitle) : ''
  // For Indonesian players both may be the same.
  const isRepeated = translation.toLowerCase().includes((title ? t(title) : '').toLowerCase())
  return (
    <section className={styles[variant]}>
      <GameRow
        label={t(subtitle ?? title ?? 'MenuGames')}
        games={games}
        variant={variant}
        renderTitle={(arrows) =>
          title && (
            <Title subtitle={isRepeated ? undefined : translation} arrows={arrows}>
              {t(title)}
            </Title>
          )
        }
      />
    </section>
  )
}

interface RowProps {
  label: string
  games: Game[]
  variant: GamesVariant
  /** Some variants have the arrows beside the title. */
  renderTitle?: (arrows: ReactNode) => ReactNode
}

/** `row` is the background of an arrow, `other-row` the ring around it. */
const arrowColours: Colours = {
  'other-row': 'colorOutsideArrowbg',
  row: ['colorInsideArrowbg', 'colorScrollControllBg'],
  'on-row': ['colorDashboardScreollControllerArrowIcon', 'colorDashboardScrollControllerArrowIcon']
}

export function GameRow({ label, games, variant, renderTitle }: RowProps) {
  const { card, studio, group, frame, arrows: arrowPosition, ...carousel } = gamesVariant(variant)
  const cards = games.map((game, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a site may list a game twice
    <HomeGame key={index} game={game} card={card} studio={studio} />
  ))
  return (
    <Carousel
      label={label}
      loop={Boolean(carousel.autoplay)}
      {...carousel}
      arrange={(row, renderArrows) => {
        const arrows = renderArrows && (
          <div {...colourProps('arrows', arrowColours)} className={styles.arrows}>
            {renderArrows()}
          </div>
        )
        return (
          <>
            {renderTitle?.(arrowPosition === 'title' && arrows)}
            <div
              className={frame ? `${panel.panel} ${styles.framed}` : styles.open}
              data-arrows={arrowPosition}
              {...(frame && colourProps(`games ${frame}`, frameColours(frame)))}
            >
              {arrowPosition === 'beside' && renderArrows ? renderArrows(row) : row}
            </div>
            {arrowPosition === 'below' && arrows}
          </>
        )
      }}
    >
      {group
        ? chunk(cards, group.games).map((groupCards) => (
            <div
              key={groupCards[0]?.key}
              className={styles.group}
              data-columns={group.columns}
              style={{ '--columns': group.columns } as CSSProperties}
            >
              {groupCards}
            </div>
          ))
        : cards}
    </Carousel>
  )
}
