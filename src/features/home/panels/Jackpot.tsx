import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { useConfiguration, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useAutoplay, useInView } from '@/ui/autoplay.ts'
import { fitToParent } from '@/ui/fitToParent.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './Jackpot.module.css'
import { jackpotAmount, tickJackpot } from './jackpot.ts'
import { RollingAmount } from './RollingAmount.tsx'

interface Props {
  variant?: 'amount' | 'picture'
  /** Shows over the picture. */
  children?: ReactNode
}

/** The site's picture of its jackpot. The amount on it rises while it is in view. */
export function Jackpot({ variant = 'amount', children }: Props) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  const remote = useConfiguration((state) => state.remote)
  const [inView, panel] = useInView()
  const withAmount = variant !== 'picture' && !remote?.hideProgressJackpotText
  const { data: amount, isPending, errorUpdateCount } = useQuery({ ...jackpotAmount, subscribed: inView && withAmount })
  // After an error, show "0.00" also while the amount is requested again.
  const isLoading = isPending && errorUpdateCount === 0
  useAutoplay(inView && withAmount && amount ? 1 : 0, tickJackpot)

  if (!remote?.showProgressJackpot) return null
  const file = settings?.progressive_img_mobile || settings?.progressive_img
  const { top = 0, right = 0, bottom = 0, left = 0 } = remote.margin ?? {}
  return (
    <section
      ref={panel}
      className={styles.panel}
      // The picture has a frame for the amount, in the same place for all languages.
      dir="ltr"
      aria-label={t('Jackpot')}
      data-skeleton={(withAmount && isLoading) || undefined}
    >
      <Picture
        className={styles.picture}
        src={file && `/progressive_img/${file}`}
        alt=""
        fallback={
          <span className={styles.fallback}>
            <Icon name="winner" size={44} />
            <strong>{t('Jackpot')}</strong>
          </span>
        }
      />
      {withAmount && !isLoading && (
        <p
          className={styles.amount}
          data-centred={remote.jackpotAlignment}
          style={{ margin: `${top}px ${right}px ${bottom}px ${left}px` }}
        >
          <span ref={fitToParent}>
            {settings?.currencyCode} <RollingAmount value={amount ?? 0} />
          </span>
        </p>
      )}
      {children}
    </section>
  )
}
