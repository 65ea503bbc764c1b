import { type ReactNode, useEffect, useState } from 'react'
import type { PageKey } from '@/core/pages.ts'
import { switchEmailSubscription, switchSecondPin } from '@/features/auth/api.ts'
import { SecurePin } from '@/features/auth/SecurePin.tsx'
import { signOut } from '@/features/auth/signOut.ts'
import { LevelMedal } from '@/features/member/LevelMedal.tsx'
import { balance, referralBalance } from '@/features/wallet/api.ts'
import { Wallet } from '@/features/wallet/Wallet.tsx'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showToast } from '@/services/popups.ts'
import { refreshProfile, usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon, type IconName } from '@/ui/Icon.tsx'
import { useAction } from '@/ui/useAction.ts'
import styles from './AccountMenu.module.css'
import { AccountSwitch } from './AccountSwitch.tsx'
import { ChangePassword } from './ChangePassword.tsx'
import { ProfileDetails } from './ProfileDetails.tsx'

export function AccountMenu() {
  const t = useTranslate()
  const player = usePlayer()
  // The switches show what the site has: they may have changed on another phone.
  useEffect(() => void refreshProfile(), [])
  const { hideMemberLevel, settings } = useSiteRecord()
  const [open, setOpen] = useState<'password' | 'pin'>()
  if (!player) return null
  if (open) {
    return (
      <>
        <button type="button" data-back className={styles.back} onClick={() => setOpen(undefined)}>
          <Icon name="left" />
          {t('Back')}
        </button>
        {open === 'password' && <ChangePassword />}
        {open === 'pin' && (
          <SecurePin
            step="setup-pin"
            onNext={() => {
              setOpen(undefined)
              showToast('Your PIN is set')
            }}
          />
        )}
      </>
    )
  }
  return (
    <>
      <header className={styles.player}>
        <span className={styles.initial}>{player.userName.slice(0, 1).toUpperCase()}</span>
        <div>
          <h2 className={styles.name}>{player.userName}</h2>
          <p className={styles.level}>
            <LevelMedal level={player.memberLevel} />
            {player.memberLevel}
          </p>
        </div>
      </header>
      <section className={`card ${styles.wallets}`} aria-label={t('Wallets')}>
        <Wallet label={t('WalletBalance2')} wallet={balance} />
        <Wallet label={t('ReferralWallet')} wallet={referralBalance} />
      </section>
      <ProfileDetails player={player} />
      <ul className={styles.menu}>
        <PageRow icon="referral" page={player.isActivatedReferral ? 'downline' : 'activateReferral'}>
          {t('Referral')}
        </PageRow>
        <PageRow icon="inbox" page="inbox">
          {t('Memo')}
        </PageRow>
        {!hideMemberLevel && (
          <PageRow icon="star" page="memberLevel">
            {t('Member Level')}
          </PageRow>
        )}
      </ul>
      <ul className={styles.menu}>
        <Row icon="lock" onClick={() => setOpen('password')}>
          {t('ChangePassword')}
        </Row>
        <PageRow icon="security" page="twoFactor">
          {t('two_factor')}
        </PageRow>
        <li className={styles.switch}>
          <AccountSwitch label="SecondPin" on={player.secondPinOn} save={switchSecondPin} />
        </li>
        {/* Also while the PIN is turned off: on some sites, the player has to set one before turning it on. */}
        <Row icon="pin" onClick={() => setOpen('pin')}>
          {t(player.secondPinOn ? 'ResetPin' : 'securePin')}
        </Row>
        {settings?.is_email_subscription && (
          <li className={styles.switch}>
            <AccountSwitch label="EmailSubscription" on={player.emailSubscription} save={switchEmailSubscription} />
          </li>
        )}
      </ul>
      <SignOutButton />
    </>
  )
}

function SignOutButton() {
  const t = useTranslate()
  const { run, busy } = useAction(signOut)
  return (
    <Button variant="secondary" busy={busy} onClick={() => void run()}>
      <Icon name="signOut" />
      {t('Logout')}
    </Button>
  )
}

const PageRow = ({ page, ...rest }: { icon: IconName; page: PageKey; children: ReactNode }) => (
  <Row {...rest} onClick={() => openPage(page)} />
)

const Row = ({ icon, onClick, children }: { icon: IconName; onClick: () => void; children: ReactNode }) => (
  <li>
    <button type="button" className={styles.row} onClick={onClick}>
      <Icon name={icon} />
      <span>{children}</span>
      <Icon name="right" size={18} />
    </button>
  </li>
)
