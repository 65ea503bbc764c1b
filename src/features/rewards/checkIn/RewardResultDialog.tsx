import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon } from '@/ui/Icon.tsx'
import gift from '../art/gift.svg'
import openGift from '../art/open-gift.svg'
import { type Programme, programmePages } from '../programmes.ts'
import { RewardsDialog } from '../RewardsDialog.tsx'
import { type Reward, rewardKinds } from '../reward.ts'
import { shared } from '../shared.ts'
import { Confetti } from './Confetti.tsx'
import styles from './RewardResultDialog.module.css'

interface Props {
  programme: Programme
  /** Absent if the response does not say what the player has won. */
  reward?: Reward
  /** The site's own text about the reward. */
  message?: string
  advice?: string
  errors?: UiText[]
  /** Of an unclear outcome: the player's name for the action. */
  title?: UiText
  /** Opens the page that shows whether the action has worked. */
  showOutcome?: () => void
  onClose: () => void
}

/** Shows the reward of a claim or a spin, or the error. */
export function RewardResultDialog({ programme, reward, message, advice, errors, title, showOutcome, onClose }: Props) {
  const t = useTranslate()
  if (errors)
    return (
      <RewardsDialog
        plain
        title={t(title ?? 'rewards_oops')}
        onClose={onClose}
        top={<ErrorIcon name={title ? 'warning' : 'error'} />}
      >
        {errors.map((error) => (
          <p key={t(error)} className={styles.message}>
            {t(error)}
          </p>
        ))}
        {showOutcome && (
          <Button
            onClick={() => {
              onClose()
              showOutcome()
            }}
          >
            {t('See how it went')}
          </Button>
        )}
        <Button variant={showOutcome ? 'secondary' : 'primary'} onClick={onClose}>
          {t('Close')}
        </Button>
      </RewardsDialog>
    )

  const isEmpty = reward?.kind === 'empty'
  const kind = reward?.kind ?? (programme === 'lucky-draw' ? 'silver' : 'gold')
  const earned = () => {
    if (isEmpty) return t('No luck this time.')
    if (!reward?.amount) return t('Look at your balance to see what you got.')
    return t('rewards_earned_coins_message', {
      amount: reward.amount,
      type: t(rewardKinds[kind].label).toLowerCase()
    })
  }
  return (
    <RewardsDialog title={t(isEmpty ? 'rewards_oops' : 'rewards_yay')} onClose={onClose}>
      <div className={styles.prize} data-won={!isEmpty || undefined}>
        {!isEmpty && <Confetti />}
        <img src={rewardKinds[kind].picture} alt="" className={styles.picture} />
      </div>
      <p className={styles.message}>{message || earned()}</p>
      <p className={shared.note}>{t('rewards_check_in_tomorrow')}</p>
      <Promotion programme={programme} advice={advice} />
    </RewardsDialog>
  )
}

const ErrorIcon = ({ name }: { name: 'warning' | 'error' }) => (
  <span className={styles.errorIcon}>
    <Icon name={name} size={60} />
  </span>
)

/** Links to the page where the player can use the coins and tickets. */
function Promotion({ programme, advice }: Pick<Props, 'programme' | 'advice'>) {
  const t = useTranslate()
  const isDraw = programme === 'lucky-draw'
  return (
    <section className={styles.promotion}>
      <img src={isDraw ? gift : openGift} alt="" width={76} height={76} className={shared.bobbing} />
      <div className={styles.text}>
        <h3>{t(isDraw ? 'rewards_lucky_draw' : 'rewards_reward')}</h3>
        <p className={shared.note}>
          {advice || t(isDraw ? 'rewards_check_in_streak_notice' : 'rewards_redeem_prize_gold_coins')}
        </p>
      </div>
      <Button className={styles.button} onClick={() => openPage(programmePages[programme])}>
        {t(isDraw ? 'rewards_join_lucky_draw' : 'rewards_redeem_your_reward')}
      </Button>
    </section>
  )
}
