import { useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useSignedIn } from '@/services/session.ts'
import { useAutoplay } from '@/ui/autoplay.ts'
import { Icon } from '@/ui/Icon.tsx'
import { portalRoot } from '@/ui/portalRoot.ts'
import { useAction } from '@/ui/useAction.ts'
import gift from './art/gift.svg'
import ticket from './art/ticket.svg'
import type { Programme } from './programmes.ts'
import styles from './RewardsEntryBanner.module.css'

const wiggle: Keyframe[] = [0, -14, 11, -7, 4, 0].map((angle) => ({ rotate: `${angle}deg` }))

/** Floats at the edge of the home page and opens the daily check-in. */
export function RewardsEntryBanner() {
  const t = useTranslate()
  const { luckyDraw, megaPrize } = useSiteRecord()
  const [closed, setClosed] = useState(false)
  const shown = useSignedIn() && !closed && (luckyDraw || megaPrize)
  const banner = useRef<HTMLElement>(null)
  useAutoplay(shown ? 6 : 0, () => {
    for (const picture of banner.current?.querySelectorAll('img') ?? []) picture.animate(wiggle, 700)
  })
  // The code of the rewards centre loads with the first tap.
  const { run } = useAction(async (programme: Programme) => {
    const { openCheckIn } = await import('./checkIn/CheckInDialog.tsx')
    openCheckIn(programme)
  })
  if (!shown) return null
  const cards = (
    <aside ref={banner} className={styles.banner} aria-label={t('MenuReward')}>
      {luckyDraw && (
        <button type="button" className={styles.card} onClick={() => void run('lucky-draw')}>
          <img src={ticket} alt="" width={44} height={44} />
          <span className={styles.label}>{t('rewards_win_now')}</span>
        </button>
      )}
      {megaPrize && (
        <button type="button" className={styles.card} onClick={() => void run('mega-prize')}>
          <img src={gift} alt="" width={42} height={42} />
          <span className={styles.label}>{t('rewards_mega_prize')}</span>
        </button>
      )}
      <button type="button" className={styles.close} aria-label={t('Close')} onClick={() => setClosed(true)}>
        <Icon name="close" size={14} />
      </button>
    </aside>
  )
  return (
    <>
      <div className={styles.end} />
      {createPortal(cards, portalRoot)}
    </>
  )
}
