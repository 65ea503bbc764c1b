import type { Game } from '@/core/game.ts'
import { useTranslate } from '@/services/language.ts'
import { Badge } from './Badge.tsx'
import styles from './GameCard.module.css'
import { Icon } from './Icon.tsx'
import { Picture } from './Picture.tsx'
import { PreviewVideo } from './PreviewVideo.tsx'

interface Props {
  game: Game
  /** Pass the same function to all cards of a list. Otherwise each card renders again whenever the list does. */
  onOpen: (game: Game) => void
  /** Where the name is: in a bar below the picture, over its lower part, or only for screen readers. */
  caption?: 'below' | 'over' | 'none'
  /** Adds the studio's logo to the name, or its logo and name. */
  studio?: 'logo' | 'named'
  /**
   * The class may set `--game-ratio` (width / height of the picture), `--game-bar`, `--on-game-bar` and `--game-radius`.
   */
  className?: string
}

/** As wide as its parent. The height is known before the picture has loaded, so that nothing moves then. */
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
            <span className={styles.name}>{t('Maintenance')}</span>
          </span>
        ) : (
          (game.new || game.hot) && (
            <span className={styles.badges}>
              {game.new && <Badge label="New" className={styles.badge} />}
              {game.hot && <Badge label="HOT" className={styles.badge} />}
            </span>
          )
        )}
        {game.cornerPicture && (
          <Picture className={styles.cornerPicture} src={game.cornerPicture} alt="" fallback={<span />} />
        )}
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
