import type { Game } from '@/core/game.ts'
import { GameCard } from '@/ui/GameCard.tsx'
import { Picture } from '@/ui/Picture.tsx'
import type { HomeCard } from './gamesVariants.ts'
import styles from './HomeGame.module.css'

// Loaded on the first tap, so that the home page starts faster.
const open = async (game: Game) => (await import('@/features/games/openGame.ts')).openGame(game)

export function HomeGame({ game, card, studio }: { game: Game; card: HomeCard; studio?: 'logo' | 'named' }) {
  if (card === 'round' || card === 'named' || card === 'wide') return <StudioLogo game={game} card={card} />
  return (
    <GameCard
      game={game}
      onOpen={open}
      caption={card === 'poster' ? 'none' : 'below'}
      studio={studio}
      className={styles[card]}
    />
  )
}

function StudioLogo({ game, card }: { game: Game; card: 'round' | 'named' | 'wide' }) {
  const logo = card === 'wide' ? game.logo.replace('providers_round_logo', 'providers_logos') : game.logo
  const name = game.provider || game.name
  return (
    <button type="button" className={styles[card]} onClick={() => open(game)}>
      <span className={styles.logo}>
        <Picture
          src={logo}
          alt=""
          fallback={card === 'named' ? <strong>{name.charAt(0)}</strong> : <span className={styles.title}>{name}</span>}
        />
      </span>
      <span className={card === 'named' ? styles.studio : 'visually-hidden'}>
        {card === 'named' ? name : game.name}
      </span>
    </button>
  )
}
