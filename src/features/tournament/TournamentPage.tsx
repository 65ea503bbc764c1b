import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { destinationOf } from '@/core/links.ts'
import { siteAddress } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { type Match, oddsOf, tournament } from './api.ts'
import { MatchStrip } from './MatchStrip.tsx'
import { Odds } from './Odds.tsx'
import { ScorePage } from './ScorePage.tsx'
import { StatusDot } from './StatusDot.tsx'
import styles from './TournamentPage.module.css'
import { type Tab, tabs } from './tabs.ts'

const stadium = '/assets/imgs/backgrounds/images/fifa-world-cup-2026-mobile-393x690.webp'

export default function TournamentPage() {
  const t = useTranslate()
  return (
    <Page className={styles.tournament}>
      <div className={styles.background}>
        <Picture src={stadium} alt="" className={styles.stadium} eager />
      </div>
      <QueryContent query={useQuery(tournament)}>
        {({ banner, matches, live, scorePage, ...offer }) => (
          <>
            <Picture
              src={banner}
              alt={t('fifa_world_cup')}
              className={styles.banner}
              fallback={
                <div className={styles.banner}>
                  <Icon name="tournament" size={64} />
                </div>
              }
              eager
            />
            <Schedule matches={matches} live={live} {...offer} />
            {scorePage && destinationOf(siteAddress(scorePage)) === 'internal' && (
              <ScorePage key={scorePage} address={siteAddress(scorePage)} />
            )}
          </>
        )}
      </QueryContent>
    </Page>
  )
}

interface ScheduleProps {
  matches: Match[]
  live: number
  providers: { key: string; name: string }[]
  market: string
}

/** One match is always selected: the first one, until the player picks another. */
function Schedule({ matches, live, providers, market }: ScheduleProps) {
  const t = useTranslate()
  const [tab, setTab] = useState<Tab>('allmatch')
  const [picked, setPicked] = useState<string>()
  const shown = matches.filter(tabs[tab])
  const selected = shown.find(({ key }) => key === picked) ?? shown[0]
  const select = (match: Match) => {
    setPicked(match.key)
    // A tap on the selected match loads the odds again.
    if (match === selected)
      for (const { key } of providers) void queryClient.invalidateQueries({ queryKey: oddsOf(match, key).queryKey })
  }
  return (
    <>
      <div className={styles.head}>
        <h2>{t('Match Schedule')}</h2>
        <span className={styles.live}>
          <StatusDot />
          {t('{count} Live', { count: live })}
        </span>
        <button type="button" className={styles.standings} onClick={() => openPage('groupStage')}>
          {t('standings')}
        </button>
      </div>
      <Tabs
        label={t('Match Schedule')}
        value={tab}
        onChange={(tab) => {
          setTab(tab)
          setPicked(undefined)
        }}
        items={Object.keys(tabs).map((key) => ({
          value: key as Tab,
          label: (
            <>
              {key === 'livematch' && <StatusDot />}
              {t(key as Tab)}
            </>
          )
        }))}
      />
      {selected ? (
        <>
          <MatchStrip key={tab} matches={shown} selected={selected} onSelect={select} />
          <Odds key={selected.key} match={selected} providers={providers} market={market} />
        </>
      ) : (
        <p className={styles.none}>{t('No matches')}</p>
      )}
    </>
  )
}
