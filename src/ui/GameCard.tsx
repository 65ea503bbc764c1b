import type { Game } from '@/core/game.ts'
import { useTranslate } from '@/services/language.ts'
import { Badge } from './Badge.tsx'
import styles from './GameCard.module.css'
import { Icon } from './Icon.tsx'
import { Picture } from './Picture.tsx'
import { PreviewVideo } from './PreviewVideo.tsx'

interface Props {
  game: Game
  /** The same function for all cards of a list, so that a card is drawn once. */
  onOpen: (game: Game) => void
  /** The name: in a bar under the picture, over its lower part, or not at all. */
  caption?: 'below' | 'over' | 'none'
  /** Beside the name stands the studio's logo, or both its logo and its own name. */
  studio?: 'logo' | 'named'
  /**
   * A class of the list's own. It may set `--game-ratio` (width / height of the picture), `--game-bar`, `--on-game-bar` and
   * `--game-radius`.
   */
  className?: string
}

/** A game to tap, as wide as the place it stands in. Its box has its size before the picture arrives. */
export function GameCard({ game, onOpen, caption = 'below', studio, className = '' }: Props) {
  const t = useTranslate()
  const name = game.name || game.provider
  return (
    <button type="button" className={`${styles.card} ${className}`} data-caption={caption} onClick={() => onOpen(game)}>
      <span className={styles.frame} data-letter={name.charAt(0)}>
        <Picture
          className={styles.picture}
          src={game.picture}
          alt=""
          fallback={caption === 'none' ? <strong className={styles.title}>{name}</strong> : <span />}
        />
        {game.video && !game.maintenance && <PreviewVideo className={styles.picture} path={game.video} />}
        {game.maintenance ? (
          <span className={styles.closed}>
            <Icon name="maintenance" size={22} />
            {t('Maintenance')}
          </span>
        ) : (
          <>
            {game.new && <Badge label="New" className={styles.badge} />}
            {game.hot && <Badge label="HOT" className={styles.badge} />}
          </>
        )}
        {game.cornerPicture && <Picture className={styles.seal} src={game.cornerPicture} alt="" fallback={<span />} />}
      </span>
      <span className={caption === 'none' ? 'visually-hidden' : styles.caption}>
        {studio && <Picture className={styles.logo} src={game.logo} alt="" fallback={<span />} />}
        {game.namePicture ? (
          <Picture src={game.namePicture} alt={name} fallback={name} />
        ) : (
          <span className={styles.name}>
            {studio === 'named' && game.provider !== name && <small className={styles.studio}>{game.provider}</small>}
            {name}
          </span>
        )}
      </span>
    </button>
  )
}
