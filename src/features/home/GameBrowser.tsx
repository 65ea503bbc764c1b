import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Arrows } from '@/ui/Arrows.tsx'
import { Empty } from '@/ui/Empty.tsx'
import { Icon, type IconName } from '@/ui/Icon.tsx'
import { SearchField } from '@/ui/SearchField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { useHomeData } from './api.ts'
import styles from './GameBrowser.module.css'
import type { GameList } from './Games.tsx'
import { HomeGame } from './HomeGame.tsx'

const lists: { value: GameList; label: TextKey; icon?: IconName }[] = [
  { value: 'recommendedGames', label: 'Recommendation' },
  { value: 'hotGames', label: 'Hot', icon: 'hot' },
  { value: 'newGames', label: 'New', icon: 'new' }
]

const onePage = 9

/** Three lists of games to leaf and to search through, nine games at a time. */
export function GameBrowser() {
  const t = useTranslate()
  const home = useHomeData()
  const [list, setList] = useState<GameList>('recommendedGames')
  const [search, setSearch] = useState('')
  const [wantedPage, setPage] = useState(0)
  if (!home || lists.every(({ value }) => home[value].length === 0)) return null

  const wanted = search.trim().toLowerCase()
  const found = home[list].filter(({ name }) => name.toLowerCase().includes(wanted))
  const pages = Math.ceil(found.length / onePage)
  // A search may leave fewer pages than the player has turned.
  const page = Math.max(0, Math.min(wantedPage, pages - 1))

  return (
    <section className={styles.browser}>
      <SearchField value={search} onChange={setSearch} />
      <Tabs
        label={t('MenuGames')}
        value={list}
        onChange={(chosen) => {
          setList(chosen)
          setSearch('')
          setPage(0)
        }}
        items={lists.map(({ value, label, icon }) => ({
          value,
          label: (
            <>
              {icon && <Icon name={icon} size={16} />}
              {t(label)}
            </>
          )
        }))}
      />
      {found.length === 0 ? (
        <Empty>{t(wanted ? 'noGames' : 'No Games Found')}</Empty>
      ) : (
        <div className={styles.games}>
          {found.slice(page * onePage, (page + 1) * onePage).map((game, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a site may list a game twice
            <HomeGame key={index} game={game} card="plain" />
          ))}
        </div>
      )}
      {pages > 1 && (
        <div className={styles.pages}>
          <Arrows onStep={(by) => setPage(page + by)} first={page === 0} last={page + 1 === pages}>
            <span role="status">
              {t('Page')} {page + 1} / {pages}
            </span>
          </Arrows>
        </div>
      )}
    </section>
  )
}
