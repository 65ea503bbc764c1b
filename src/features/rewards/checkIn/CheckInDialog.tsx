import { useQuery } from '@tanstack/react-query'
import { isSameDay } from 'date-fns'
import { useEffect } from 'react'
import { chunk } from '@/core/chunk.ts'
import { useTranslate } from '@/services/language.ts'
import { queryClient } from '@/services/queryClient.ts'
import { useRoute } from '@/services/route.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { Button } from '@/ui/Button.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { useAction } from '@/ui/useAction.ts'
import { checkIn, claimToday, loadWheel } from '../api.ts'
import ticket from '../art/ticket.svg'
import { dailyActionName, type Programme, programmePages, programmeTitles } from '../programmes.ts'
import { openDialog, RewardsDialog } from '../RewardsDialog.tsx'
import { showRewardError, useRewardAction } from '../rewardAction.tsx'
import styles from './CheckInDialog.module.css'
import { DayTile } from './DayTile.tsx'
import { RewardResultDialog } from './RewardResultDialog.tsx'
import { SpinWheelDialog } from './SpinWheelDialog.tsx'

export const openCheckIn = (programme: Programme): void => openDialog(CheckInDialog, { programme })

/** Opens the check-in together with its page if the site wants that. Not after "back": the player has seen it. */
export function useDailyCheckIn(programme: Programme): void {
  useEffect(() => {
    if (useRoute.getState().direction === 'back') return
    let unmounted = false
    // The route changes a moment before the old page unmounts.
    const isLeft = () => unmounted || useRoute.getState().page !== programmePages[programme]
    queryClient.fetchQuery(checkIn(programme)).then(
      ({ opensByItself }) => opensByItself && !isLeft() && openDialog(CheckInDialog, { programme, isLoaded: true }),
      () => {}
    )
    return () => {
      unmounted = true
    }
  }, [programme])
}

interface Props {
  programme: Programme
  /** The days have just been loaded. */
  isLoaded?: true
  onClose: () => boolean
}

function CheckInDialog({ programme, isLoaded, onClose }: Props) {
  const t = useTranslate()
  const query = useQuery({ ...checkIn(programme), refetchOnMount: !isLoaded })
  const allDays = query.data?.days ?? []
  // If the site sends several weeks, only the one with today shows.
  const days = chunk(allDays, 7).find((week) => week.some(({ isToday }) => isToday)) ?? allDays.slice(0, 7)
  const today = days.find(({ isToday, isClaimed }) => isToday && !isClaimed)
  const isDraw = programme === 'lucky-draw'
  const claim = useRewardAction(
    async () => {
      const message = await claimToday(programme)
      // If the dialog has stood open over midnight, its data have the reward of yesterday.
      const reward = isSameDay(query.dataUpdatedAt, Date.now()) ? today?.reward : undefined
      openDialog(RewardResultDialog, { programme, reward, message })
    },
    { name: dailyActionName(programme), programme }
  )
  const openWheel = useAction(async () => {
    try {
      const segments = await loadWheel(programme)
      if (segments.length === 0) throw new SiteError('The wheel is being refilled. Your spin waits for you.')
      // If the player has closed the check-in meanwhile, the spin waits for another time.
      if (onClose()) openDialog(SpinWheelDialog, { programme, segments, onShowCheckIn: () => openCheckIn(programme) })
    } catch (failure) {
      showRewardError(programme, failure)
    }
  })
  return (
    <RewardsDialog title={t(today ? 'rewards_check_in_win' : 'rewards_streak_and_earn')} onClose={onClose}>
      <h3 className={styles.programme}>{t(programmeTitles[programme])}</h3>
      <QueryContent query={query}>
        {() =>
          days.length === 0 ? (
            <EmptyState>{t('noDataMsg')}</EmptyState>
          ) : (
            <>
              <ol className={`staggered ${styles.days}`}>
                {days.map((day) => (
                  <DayTile key={day.place} day={day} />
                ))}
              </ol>
              {today ? (
                <Button
                  busy={claim.busy || openWheel.busy}
                  onClick={() => void (today.reward.kind === 'spin' ? openWheel.run() : claim.run())}
                >
                  {t('rewards_claim')}
                </Button>
              ) : (
                <p>{t('rewards_check_in_today_message')}</p>
              )}
            </>
          )
        }
      </QueryContent>
      {isDraw && (
        <p className={styles.streak}>
          <img src={ticket} alt="" width={52} height={52} />
          {t('rewards_check_in_streak_notice')}
        </p>
      )}
    </RewardsDialog>
  )
}
