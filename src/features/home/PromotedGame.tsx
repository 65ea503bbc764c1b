import { createPortal } from 'react-dom'
import { promotedGame } from '../../core/game.ts'
import { useSite } from '../../services/configuration.ts'
import { useTranslate } from '../../services/language.ts'
import { Icon } from '../../ui/Icon.tsx'
import { Picture } from '../../ui/Picture.tsx'
import { openPromotedGame } from '../games/openGame.ts'
import styles from './PromotedGame.module.css'

/** One game floats over the home screen, in a light that pulses. */
export function PromotedGame() {
  const t = useTranslate()
  const game = promotedGame(useSite())
  if (!game) return null
  return createPortal(
    <button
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
    document.body
  )
}
