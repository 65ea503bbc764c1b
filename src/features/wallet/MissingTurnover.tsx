import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { turnover } from './api.ts'
import styles from './MissingTurnover.module.css'

/** The amount that the player still has to bet before a withdrawal. Renders nothing once that is done. */
export function MissingTurnover() {
  const t = useTranslate()
  // Customer service can end a promotion while the player waits.
  const { data } = useQuery({ ...turnover, refetchInterval: ({ state }) => Boolean(state.data?.missing) && 30_000 })
  if (!data?.missing) return null
  const { percent, target, reached, missing } = data
  return (
    <section className={`card ${styles.turnover}`}>
      <h2>{t('Turnover still missing')}</h2>
      <Progress label={t('Turnover still missing')} percent={percent} />
      <p>
        <strong>
          <Amount value={missing} cents currency />
        </strong>{' '}
        {t('to go before you can withdraw.')}
      </p>
      <p className={styles.note}>
        <Amount value={reached} cents /> / <Amount value={target} cents currency />
      </p>
    </section>
  )
}

/** For the end of the page: the form above works without the turnover. */
export const TurnoverError = () => (
  <QueryContent query={useQuery({ ...turnover, refetchOnMount: false })} placeholder={null} errorTitle="my_turnover">
    {() => null}
  </QueryContent>
)
