import { entryOf } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { DateTime } from '@/ui/DateTime.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import type { Match } from './api.ts'
import styles from './MatchStrip.module.css'
import { StatusDot } from './StatusDot.tsx'
import { statusTexts } from './tabs.ts'

interface Props {
  matches: Match[]
  selected: Match | undefined
  onSelect: (match: Match) => void
}

export function MatchStrip({ matches, selected, onSelect }: Props) {
  const t = useTranslate()
  return (
    <ul className={styles.strip} aria-label={t('Match Schedule')}>
      {matches.map((match) => (
        <li key={match.key}>
          <button
            type="button"
            className={styles.match}
            data-status={match.status.toLowerCase()}
            aria-pressed={match === selected}
            onClick={() => onSelect(match)}
          >
            <MatchCard match={match} />
          </button>
        </li>
      ))}
    </ul>
  )
}

function MatchCard({ match: { status, stage, start, home, away } }: { match: Match }) {
  const t = useTranslate()
  return (
    <>
      <span className={styles.head}>
        <StatusDot status={status.toLowerCase()} />
        <strong>{t(entryOf(statusTexts, status.toLowerCase()) ?? { literal: status || '-' })}</strong>
        <span className={styles.stage}>{stage}</span>
      </span>
      <span className={styles.teams}>
        <Team team={home} />
        <span className={styles.score}>
          <span>{home.score}</span> - <span>{away.score}</span>
        </span>
        <Team team={away} />
      </span>
      <span className={styles.time}>
        {start && <Icon name="clock" size={13} />}
        <DateTime value={start} />
      </span>
    </>
  )
}

const Team = ({ team }: { team: Match['home'] }) => (
  <span className={styles.team}>
    <span>{team.abbreviation || team.name || '?'}</span>
    <Picture src={team.flag} alt="" className={styles.flag} />
  </span>
)
