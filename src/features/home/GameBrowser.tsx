import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Icon, type IconName } from '@/ui/Icon.tsx'
import { PrevNext } from '@/ui/PrevNext.tsx'
import { SearchField } from '@/ui/SearchField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { useList } from '@/ui/useList.ts'
import { useHomeData } from './api.ts'
import styles from './GameBrowser.module.css'
import type { GameList } from './Games.tsx'
import { HomeGame } from './HomeGame.tsx'

const lists: { value: GameList; label: TextKey; icon?: IconName }[] = [
  { value: 'recommendedGames', label: 'Recommendation' },
  { value: 'hotGames', label: 'Hot', icon: 'hot' },
  { value: 'newGames', label: 'New', icon: 'new' }
]

const pageSize = 9

const colours: Colours = {
  field: 'colorSearchBarHollenbay',
  'on-field': 'colorReferralScreenTableContentText',
  'field-line': 'colorPaginateButtonBorder',
  label: 'colorHotGamesText',
  row: 'colorAppBar',
  'on-row': 'color3dGamesIcon'
}

/** Three lists of games, with a search and pages. */
export function GameBrowser() {
  const t = useTranslate()
  const home = useHomeData()
  const [list, setList] = useState<GameList>('recommendedGames')
  const { shown, search, pager } = useList(home?.[list] ?? [], ({ name }) => [name], pageSize)
  const { page, pages, onChange } = pager
  if (!home || lists.every(({ value }) => home[value].length === 0)) return null

  return (
    <section {...colourProps('game browser', colours)} className={styles.browser}>
      <SearchField {...search} />
      <Tabs
        label={t('MenuGames')}
        value={list}
        onChange={(chosen) => {
          setList(chosen)
          search.onChange('')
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
      {shown.length === 0 ? (
        <EmptyState>{t(search.value ? 'noGames' : 'No Games Found')}</EmptyState>
      ) : (
        <div className={styles.games}>
          {shown.map((game, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a site may list a game twice
            <HomeGame key={index} game={game} card="plain" />
          ))}
        </div>
      )}
      {pages > 1 && (
        <div className={styles.pages}>
          <PrevNext onStep={(by) => onChange(page + by)} first={page === 1} last={page === pages}>
            <span role="status">
              {t('Page')} {page} / {pages}
            </span>
          </PrevNext>
        </div>
      )}
    </section>
  )
}
