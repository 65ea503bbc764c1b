import { useRef } from 'react'
import { createPortal } from 'react-dom'
import { promotedGame } from '@/core/game.ts'
import { openPromotedGame } from '@/features/games/openGame.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useAutoplay } from '@/ui/autoplay.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { portalRoot } from '@/ui/portalRoot.ts'
import styles from './PromotedGame.module.css'

// The browser can animate opacity and scale without painting the page again.
const glow: Keyframe[] = [{ opacity: 0.6 }, { opacity: 0, scale: 1.55 }]

/** A button for one game that floats over the home page and glows from time to time. */
export function PromotedGame() {
  const t = useTranslate()
  const game = promotedGame(useSiteRecord())
  const button = useRef<HTMLButtonElement>(null)
  useAutoplay(game ? 3 : 0, () => {
    button.current?.animate(glow, { duration: 1400, easing: 'ease-out', pseudoElement: '::before' })
  })
  if (!game) return null
  return createPortal(
    <button
      ref={button}
      type="button"
      className={styles.game}
      aria-label={game.name || t('Play now')}
      onClick={() => void openPromotedGame(game)}
    >
      <Picture
        className={styles.picture}
        src={game.picture}
        alt=""
        fallback={
          <span className={styles.picture}>
            <Icon name="hot" size={28} />
          </span>
        }
      />
    </button>,
    portalRoot
  )
}
