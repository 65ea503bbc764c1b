import { useState } from 'react'
import { onlyDigits } from '@/core/fieldRules.ts'
import { useTranslate } from '@/services/language.ts'
import { usePlayer } from '@/services/profile.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { Button } from '@/ui/Button.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Field } from '@/ui/Field.tsx'
import { Form } from '@/ui/Form.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { Select } from '@/ui/Select.tsx'
import styles from './BetFilter.module.css'
import { allBets, type BetSearch } from './bets.ts'

interface Props {
  /** The providers that appear in the bets. */
  providers: string[]
  updatedAt: string | undefined
  busy: boolean
  onSearch: (search: BetSearch) => void
}

export function BetFilter({ providers, updatedAt, busy, onSearch }: Props) {
  const t = useTranslate()
  const agentId = usePlayer()?.agentId
  const [search, setSearch] = useState(allBets)
  const change = (changes: Partial<BetSearch>) => setSearch({ ...search, ...changes })
  return (
    <Accordion
      title={
        <>
          {t('Filter')}
          <small className={styles.info}>
            {agentId} <DateTime value={updatedAt} seconds />
          </small>
        </>
      }
    >
      <Form className={styles.form} onSubmit={() => onSearch(search)}>
        {providers.length > 1 && (
          <Select
            label={t('Provider')}
            value={search.provider}
            onChange={(provider) => change({ provider })}
            options={[
              { value: '', label: t('All Games') },
              ...providers.map((provider) => ({ value: provider, label: provider }))
            ]}
          />
        )}
        <RadioCards
          label={t('Search by')}
          value={search.by}
          // The site searches by ticket or by result, not by both.
          onChange={(by) => setSearch({ ...allBets, provider: search.provider, by: by as BetSearch['by'] })}
          options={[
            { value: 'ticket_id', label: t('Ticket id') },
            { value: 'win_lose_status', label: t('How it ended') }
          ]}
        />
        <div className={styles.row}>
          {search.by === 'ticket_id' ? (
            <Field
              label={t('Ticket id')}
              value={search.ticket}
              onChange={(ticket) => change({ ticket })}
              autoCapitalize="none"
              autoComplete="off"
              enterKeyHint="search"
            />
          ) : (
            <Select
              label={t('How it ended')}
              value={search.result}
              onChange={(result) => change({ result })}
              options={(['All', 'Win', 'Lose', 'Draw'] as const).map((name, result) => ({
                value: String(result),
                label: t(name)
              }))}
            />
          )}
          <Field
            label={t('Rows')}
            value={search.rows}
            onChange={(rows) => change({ rows })}
            clean={onlyDigits}
            inputMode="numeric"
            maxLength={3}
            autoComplete="off"
            enterKeyHint="search"
          />
        </div>
        <Button type="submit" busy={busy}>
          {t('Search')}
        </Button>
      </Form>
    </Accordion>
  )
}
