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

/** The studios side by side; the chosen one moves to the start of the row. */
export function StudioStrip({ kind, studios, chosen, onChoose }: Props) {
  const t = useTranslate()
  const fitting = matchMedia('(min-width: 600px) and (min-height: 600px)').matches ? 6.4 : 3.4
  return (
    <div className={styles.studios} {...coloursFor('studios')}>
      <Carousel
        label={t(kind.title)}
        share={1 / fitting}
        gap={2}
        // On to the last studio in view, or back by one.
        step={Math.floor(fitting)}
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
            {kind.marked && studio.hot && <Badge label="HOT" className={styles.badge} />}
            {kind.marked && studio.new && <Badge label="New" className={styles.badge} />}
          </button>
        ))}
      </Carousel>
    </div>
  )
}
