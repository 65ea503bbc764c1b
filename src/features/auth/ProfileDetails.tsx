import { maskEmail, maskPhone } from '@/core/mask.ts'
import type { Player } from '@/core/player.ts'
import { ReferralLink } from '@/features/referral/ReferralLink.tsx'
import { useTranslate } from '@/services/language.ts'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { Fold } from '@/ui/Fold.tsx'

/** What the site knows of the player. Contacts show no more than their owner needs to know them by. */
export function ProfileDetails({ player }: { player: Player }) {
  const t = useTranslate()
  return (
    <Fold title={t('Profile')}>
      <Facts>
        <Fact label={t('UserNameProfile')}>{player.userName}</Fact>
        <Fact label={t('Member Level')}>{player.memberLevel}</Fact>
        <Fact label={t('fullname')}>{player.firstName}</Fact>
        <Fact label={t('EmailAddress')}>{maskEmail(player.email)}</Fact>
        <Fact label={t('ContactNoProfile')}>{maskPhone(player.mobile)}</Fact>
      </Facts>
      <ReferralLink />
    </Fold>
  )
}
