import { useQuery } from '@tanstack/react-query'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Amount } from '@/ui/Amount.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { type Level, memberLevel } from './api.ts'
import { LevelBadge } from './LevelBadge.tsx'
import { levelWithPicture } from './levelWithPicture.ts'
import styles from './MemberLevelPage.module.css'

export default function MemberLevelPage() {
  const t = useTranslate()
  return (
    <Page title={t('Member Level')} colours="member">
      <QueryContent query={useQuery(memberLevel)}>
        {({ player, level, deposit, turnover, since, until, next, levels }) => (
          <>
            <section className={`card ${styles.current}`}>
              <LevelBadge level={level} />
              <DetailList>
                <Detail label={t('username')}>{player}</Detail>
                <Detail label={t('levelUpgradeOn')}>{since && <DateTime value={since} dayOnly />}</Detail>
                <Detail label={t('leveleXpOn')}>{until && <DateTime value={until} dayOnly />}</Detail>
              </DetailList>
              {until && <p className={styles.hint}>{t('level_expire_hint')}</p>}
            </section>
            <section className={`card ${styles.current}`}>
              <Goal label="currentDepositAmt" goal="reqDepositAmt" value={deposit} required={next?.deposit} />
              <Goal label="currentTurnoverAmt" goal="reqTurnOverAmt" value={turnover} required={next?.turnover} />
              {!next && level && <p className={styles.hint}>{t('You have reached the highest level.')}</p>}
            </section>
            {levels.length > 0 && (
              <div {...coloursFor('memberLevels')}>
                <ul className={`card ${styles.levels}`} aria-label={t('All levels')}>
                  {levels.map(({ id, name }) => (
                    <li key={id || name} aria-current={name.toLowerCase() === level.toLowerCase()}>
                      <Picture
                        src={name && `/assets/imgs/member_level_${levelWithPicture(name) ?? name}.png`}
                        alt=""
                        fallback={<span />}
                      />
                      {name}
                    </li>
                  ))}
                </ul>
              </div>
            )}
            {next && <NextLevel level={next} />}
          </>
        )}
      </QueryContent>
    </Page>
  )
}

interface GoalProps {
  label: TextKey
  goal: TextKey
  value: number | undefined
  /** Absent at the highest level. */
  required?: number
}

function Goal({ label, goal, value, required }: GoalProps) {
  const t = useTranslate()
  return (
    <div className={styles.goal}>
      <span>{t(label)}</span>
      <strong>
        <Amount value={value} currency />
      </strong>
      {value !== undefined && required !== undefined && (
        <>
          <Progress
            label={t(label)}
            percent={required > 0 ? Math.min(100, Math.floor((value / required) * 100)) : 100}
          />
          <small>
            <span>
              {t(goal)}: <Amount value={required} currency />
            </span>
            {value < required && (
              <span>
                {t('Still missing')}: <Amount value={required - value} currency />
              </span>
            )}
          </small>
        </>
      )}
    </div>
  )
}

function NextLevel({ level: { id, name, deposit, turnover, months } }: { level: Level }) {
  const t = useTranslate()
  return (
    <section className={`card ${styles.next}`}>
      <h2>{t('{level} Exclusive', { level: name })}</h2>
      <div className={styles.medal}>
        <Picture src="/assets/imgs/medal_Regular.png" alt="" fallback={<span />} />
        <strong>{id}</strong>
      </div>
      <DetailList>
        <Detail label={t('required_accumulated_deposit')}>
          <Amount value={deposit} currency />
        </Detail>
        <Detail label={t('required_accumulated_turnover')}>
          <Amount value={turnover} currency />
        </Detail>
      </DetailList>
      <ul className={styles.benefits}>
        <li>
          <Picture src="/assets/imgs/rebate_rate.png" alt="" fallback={<span />} />
          {t('rebateRate')}
        </li>
        <li>
          <Picture src="/assets/imgs/gold_level.png" alt="" fallback={<span />} />
          {t('Unlock {level} level Promotions/Bonus', { level: name })}
        </li>
      </ul>
      {months > 0 && <p className={styles.hint}>{t('level_expire_with_month', { month: months })}</p>}
    </section>
  )
}
