import { type Player } from '@/core/player.ts'
import { record } from '@/core/read.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { usePlayer } from '@/services/session.ts'
import { shareAddress } from '@/services/share.ts'
import { Button } from '@/ui/Button.tsx'
import { CopyButton } from '@/ui/CopyButton.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Status } from '@/ui/Status.tsx'
import styles from './ReferralLink.module.css'

/** The site has looked at the player's request and said yes. */
const approved = 6

const isApproved = ({ json }: Player): boolean => Number(record(json.latest_activate_record).status) === approved

/** The address at which others join on the player's invitation; whoever may not invite yet finds the way to ask. */
export function ReferralLink() {
  const t = useTranslate()
  const player = usePlayer()
  const { settings } = useSite()
  const site = settings?.webUrl.replace(/\/+$/, '')
  if (!player) return null
  if (!isApproved(player)) {
    return (
      <div className={`plate ${styles.invitation}`}>
        <div className={styles.head}>
          <Status tone="error">{t('Unverified')}</Status>
        </div>
        <Button onClick={() => openPage('activateReferral')}>{t('Click here to activate referral')}</Button>
      </div>
    )
  }
  // A site that does not name its address leaves its players their code.
  const link = site ? `${site}/register?ref=${encodeURIComponent(player.agentId)}` : player.agentId
  return (
    <div className={`plate ${styles.invitation}`}>
      <div className={styles.head}>
        <span>{t('ReferralCode')}</span>
        <Status tone="success">{t('Verified')}</Status>
      </div>
      <div className={styles.link}>
        <span className={styles.address}>{link}</span>
        <CopyButton text={link} label={t('ReferralCode')} />
      </div>
      {site && (
        <Button look="quiet" onClick={() => void shareAddress(link, settings?.webTitle ?? '')}>
          <Icon name="share" size={18} />
          {t('Share')}
        </Button>
      )}
    </div>
  )
}
