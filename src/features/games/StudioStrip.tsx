import { type Game, gameKey } from '@/core/game.ts'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Badge } from '@/ui/Badge.tsx'
import { Carousel } from '@/ui/Carousel.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './StudioStrip.module.css'
import { type StudioKind, studioLogo } from './studios.ts'

interface Props {
  kind: StudioKind
  studios: Game[]
  chosen: Game | undefined
  onChoose: (studio: Game) => void
}

export function StudioStrip({ kind, studios, chosen, onChoose }: Props) {
  const t = useTranslate()
  const visibleStudios = matchMedia('(min-width: 600px) and (min-height: 600px)').matches ? 6.4 : 3.4
  return (
    <div className={styles.studios} {...coloursFor('studios')}>
      <Carousel
        label={t(kind.title)}
        share={1 / visibleStudios}
        gap={2}
        // "Next" moves by all studios in view, "previous" by one.
        step={Math.floor(visibleStudios)}
        stepBack={1}
        shown={chosen && studios.indexOf(chosen)}
        arrange={(row, renderArrows) => (
          <>
            <header className={styles.header}>
              <h1 className={styles.title}>{t(kind.title)}</h1>
              {renderArrows?.()}
            </header>
            {row}
          </>
        )}
      >
        {studios.map((studio) => (
          <button
            key={gameKey(studio)}
            type="button"
            className={styles.studio}
            aria-pressed={studio === chosen}
            onClick={() => onChoose(studio)}
          >
            <span className={styles.logo}>
              <Picture src={studioLogo(kind, studio)} alt="" fallback={<strong>{studio.name.charAt(0)}</strong>} />
              {studio.maintenance && (
                <span className={styles.closed}>
                  <Icon name="maintenance" size={20} />
                  <span className="visually-hidden">{t('Maintenance')}</span>
                </span>
              )}
            </span>
            <span className={styles.name}>
              {studio.name}
              {kind.category === 'fish-hunter' && ' Fishing'}
            </span>
            {kind.hasBadges && studio.hot && <Badge label="HOT" className={styles.badge} />}
            {kind.hasBadges && studio.new && <Badge label="New" className={styles.badge} />}
          </button>
        ))}
      </Carousel>
    </div>
  )
}
