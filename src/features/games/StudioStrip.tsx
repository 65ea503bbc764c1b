import { useEffect, useRef } from 'react'
import { type Game, gameKey } from '@/core/game.ts'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screens.ts'
import { Arrows } from '@/ui/Arrows.tsx'
import { Badge } from '@/ui/Badge.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './StudioStrip.module.css'
import { type StudioKind, studioLogo } from './studios.ts'

/** More studios than these do not fit beside each other. */
const atOnce = 3

interface Props {
  kind: StudioKind
  studios: Game[]
  chosen: Game | undefined
  onChoose: (studio: Game) => void
}

/** The studios side by side; the chosen one moves to the left edge. */
export function StudioStrip({ kind, studios, chosen, onChoose }: Props) {
  const t = useTranslate()
  const strip = useRef<HTMLDivElement>(null)
  const index = chosen ? studios.indexOf(chosen) : -1

  useEffect(() => {
    const tile = strip.current?.children[index]
    if (tile instanceof HTMLElement) strip.current?.scrollTo({ left: tile.offsetLeft, behavior: 'smooth' })
  }, [index])

  /** On to the last studio in sight, or back by one. */
  const turn = (direction: 1 | -1) => {
    const view = strip.current
    if (!view) return
    const tiles = [...view.children].filter((tile) => tile instanceof HTMLElement)
    const inSight = tiles.filter(
      ({ offsetLeft, offsetWidth }) =>
        offsetLeft + offsetWidth > view.scrollLeft + 1 && offsetLeft < view.scrollLeft + view.clientWidth - 1
    )
    const goal = direction > 0 ? inSight.at(-1) : tiles[tiles.indexOf(inSight[0] as HTMLElement) - 1]
    if (goal) view.scrollTo({ left: goal.offsetLeft, behavior: 'smooth' })
  }

  return (
    <section aria-label={t(kind.title)} className={styles.studios} {...coloursFor('studios')}>
      <header className={styles.header}>
        <h1 className={styles.title}>{t(kind.title)}</h1>
        {studios.length > atOnce && <Arrows onStep={turn} />}
      </header>
      <div ref={strip} className={styles.strip}>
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
            {kind.marked && studio.hot && <Badge says="HOT" className={styles.badge} />}
            {kind.marked && studio.new && <Badge says="New" className={styles.badge} />}
          </button>
        ))}
      </div>
    </section>
  )
}
