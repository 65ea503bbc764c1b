import { type UseQueryResult, useQueries } from '@tanstack/react-query'
import { useState } from 'react'
import { firstQuestions } from '@/core/infoTopics.ts'
import { useTranslate } from '@/services/language.ts'
import { askToSignInHere, openPage } from '@/services/navigation.ts'
import { isSignedIn } from '@/services/session.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { useAction } from '@/ui/useAction.ts'
import { type Match, type Odd, oddsOf, type Provider } from './api.ts'
import styles from './Odds.module.css'
import { findBet } from './openBet.ts'
import { columns, inColumns } from './outcomes.ts'

interface Props {
  match: Match
  providers: Provider[]
  market: string
}

/** Compares the odds of the bookmakers for a match. A tap on a price opens the bet. */
export function Odds({ match, providers, market }: Props) {
  const t = useTranslate()
  const results = useQueries({ queries: providers.map(({ key }) => oddsOf(match, key)) })
  const [pendingOdd, setPendingOdd] = useState<Odd>()
  const { run, busy } = useAction(findBet, (open) => open())
  const bet = (provider: Provider, odd: Odd, reloadOdds: () => unknown) => {
    if (!isSignedIn()) return void askToSignInHere()
    if (!busy) setPendingOdd(odd)
    void run(provider, market, odd, reloadOdds)
  }
  const rows = providers.flatMap((provider, index) => {
    const result = results[index]
    return result && mayHaveOdds(result, market) ? [{ provider, result }] : []
  })
  return (
    <section className={styles.odds} aria-label={t('betting ods comparison')}>
      <div className={styles.head}>
        <h2>{t('betting ods comparison')}</h2>
        <button type="button" className={styles.help} onClick={() => openPage('information', firstQuestions.info1)}>
          <Icon name="info" size={16} />
          {t('how to play')}
        </button>
      </div>
      <div className={`${styles.row} ${styles.columns}`}>
        <span>{t('PROVIDER')}</span>
        {Object.values(columns).map((column) => (
          <span key={column}>{column}</span>
        ))}
      </div>
      {rows.length === 0 && <p className={styles.none}>{t('No odds for this match')}</p>}
      <ul>
        {rows.map(({ provider, result }) => (
          <li key={provider.key} className={styles.row}>
            <Picture
              className={styles.logo}
              src={`/assets/imgs/game_logos/100x70/${encodeURIComponent(provider.key)}.png`}
              alt={provider.name}
              fallback={<span className={styles.name}>{provider.name}</span>}
            />
            {result.isFetching
              ? Object.keys(columns).map((column) => (
                  <span key={column} className={styles.odd}>
                    <Spinner size={16} />
                  </span>
                ))
              : inColumns(result.data?.get(market) ?? []).map((odd, place) => (
                  <OddCell
                    key={odd?.outcome ?? place}
                    odd={odd}
                    label={`${provider.name}, ${Object.values(columns)[place]}`}
                    busy={busy && odd === pendingOdd}
                    onBet={(odd) => bet(provider, odd, result.refetch)}
                  />
                ))}
          </li>
        ))}
      </ul>
      <p className={styles.note}>{t('Odds are subject to change. Please check with provider for latest odds.')}</p>
    </section>
  )
}

/** After a failed request, hide the last odds: they may have changed. */
const mayHaveOdds = ({ data, isFetching, isError }: UseQueryResult<Map<string, Odd[]>>, market: string) =>
  isFetching || (!isError && (data?.get(market)?.length ?? 0) > 0)

interface CellProps {
  odd: Odd | undefined
  label: string
  busy: boolean
  onBet: (odd: Odd) => void
}

function OddCell({ odd, label, busy, onBet }: CellProps) {
  if (!odd) return <span className={styles.odd}>-</span>
  const price = odd.price === 'null' || odd.price === '' ? '-' : odd.price
  return (
    <button
      type="button"
      className={styles.odd}
      aria-label={`${label}: ${price}`}
      aria-busy={busy}
      disabled={busy}
      onClick={() => onBet(odd)}
    >
      {busy ? <Spinner size={16} /> : price}
    </button>
  )
}
