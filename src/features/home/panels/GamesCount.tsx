import { useTranslate } from '@/services/language.ts'
import { useHomeData } from '../api.ts'
import { HomeGame } from '../HomeGame.tsx'
import styles from './GamesCount.module.css'

export function GamesCount() {
  const t = useTranslate()
  const games = useHomeData()?.hotGames ?? []
  if (games.length === 0) return null
  return (
    <section>
      <h2 className={styles.heading}>
        {t('Play More Than')} <em>{t('5,896 Exciting Popular Games')}</em>
      </h2>
      <div className={styles.games}>
        {games.map((game, index) => (
          // Every game has a badge: "New" if it is not "HOT".
          // biome-ignore lint/suspicious/noArrayIndexKey: a site may list a game twice
          <HomeGame key={index} game={{ ...game, new: !game.hot }} card="tile" />
        ))}
      </div>
    </section>
  )
}
