import { maskEmail, maskPhone } from '@/core/mask.ts'
import type { Player } from '@/core/player.ts'
import { ReferralLink } from '@/features/referral/ReferralLink.tsx'
import { useTranslate } from '@/services/language.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import styles from './ProfileDetails.module.css'

/** The e-mail address and the phone number are masked: other people may see the screen. */
export function ProfileDetails({ player }: { player: Player }) {
  const t = useTranslate()
  return (
    <Accordion title={t('Profile')}>
      <DetailList>
        <Detail label={t('UserNameProfile')}>{player.userName}</Detail>
        <Detail label={t('Member Level')}>{player.memberLevel}</Detail>
        <Detail label={t('fullname')}>{player.firstName}</Detail>
        <Detail label={t('EmailAddress')}>
          {player.email && <span className={styles.email}>{maskEmail(player.email)}</span>}
        </Detail>
        <Detail label={t('ContactNoProfile')}>{maskPhone(player.mobile)}</Detail>
      </DetailList>
      <ReferralLink />
    </Accordion>
  )
}
