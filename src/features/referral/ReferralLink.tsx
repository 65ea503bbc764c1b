import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { shareAddress } from '@/services/phone/share.ts'
import { refreshProfile, usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { CopyButton } from '@/ui/CopyButton.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Status } from '@/ui/Status.tsx'
import { activationForm, activationState } from './activation.ts'
import styles from './ReferralLink.module.css'

/** The player's referral link. Until the site has accepted the player, the state of the application instead. */
export function ReferralLink() {
  const t = useTranslate()
  const player = usePlayer()
  const { settings } = useSiteRecord()
  const siteUrl = settings?.webUrl.replace(/\/+$/, '')
  // The site may have accepted or rejected the player since the last start.
  useEffect(() => void refreshProfile(), [])
  const state = player && activationState(player.json)
  const isRejected = state === 'rejected'
  // The profile does not tell the reason.
  const { data: application } = useQuery({ ...activationForm, enabled: isRejected })
  if (!player) return null
  if (state === 'pending') {
    return (
      <div className={`card ${styles.invitation}`}>
        <div className={styles.head}>
          <Status tone="warning">{t('Your request is being processed')}</Status>
        </div>
        <p>{t('referralInprogress')}</p>
      </div>
    )
  }
  if (state !== 'accepted') {
    return (
      <div className={`card ${styles.invitation}`}>
        <div className={styles.head}>
          <Status tone="error">{t('Unverified')}</Status>
        </div>
        {isRejected && (
          <p>
            {t('referralRejectMsg')} {application?.reason}
          </p>
        )}
        <Button onClick={() => openPage('activateReferral')}>{t('Click here to activate referral')}</Button>
      </div>
    )
  }
  // If the site's address is unknown, show the code alone.
  const path = siteUrl ? `/register?ref=${encodeURIComponent(player.agentId)}` : player.agentId
  const link = `${siteUrl ?? ''}${path}`
  return (
    <div className={`card ${styles.invitation}`}>
      <div className={styles.head}>
        <span>{t('ReferralCode')}</span>
        <Status tone="success">{t('Verified')}</Status>
      </div>
      <div className={styles.link}>
        <span className={styles.address}>
          {siteUrl}
          <wbr />
          {path}
        </span>
        <CopyButton text={link} label={t('ReferralCode')} />
      </div>
      {siteUrl && (
        <Button variant="secondary" onClick={() => void shareAddress(link, settings?.webTitle ?? '')}>
          <Icon name="share" size={18} />
          {t('Share')}
        </Button>
      )}
    </div>
  )
}
