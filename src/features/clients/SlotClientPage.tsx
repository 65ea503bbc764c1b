import { brand } from '@/core/brand.ts'
import { balance } from '@/features/wallet/api.ts'
import { Balance } from '@/features/wallet/Wallet.tsx'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useSignedIn } from '@/services/session.ts'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { fitToParent } from '@/ui/fitToParent.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { Steps } from '@/ui/Steps.tsx'
import { download } from './api.ts'
import { Criteria } from './Criteria.tsx'
import styles from './clients.module.css'

/** The download of the app for some slot games. Customer service moves the balance to the game and back. */
export default function SlotClientPage() {
  const t = useTranslate()
  const { userName, password } = brand.slotClientLogin
  return (
    <Page colours="slotClient" className={styles.page}>
      <section className={styles.credit}>
        <h2>{t('Transfer Credit to Games')}</h2>
        <div className={styles.content}>
          {useSignedIn() && (
            <p>
              {t('Your current credits')}
              <strong ref={fitToParent} className={styles.amount}>
                <Balance wallet={balance} />
              </strong>
            </p>
          )}
          <p>{t('Customer service moves your balance to the game and back.')}</p>
          <Button variant="secondary" onClick={() => openPage('contact')}>
            <Icon name="support" />
            {t('MenuContactUs')}
          </Button>
        </div>
      </section>
      <h1>{t('How to play 918kiss slot download version')}</h1>
      <Steps>
        {brand.slotClient && (
          <li className="card">
            <p>{t('Choose your device (Android/IOS) and start download the apps from download button below.')}</p>
            <Button onClick={() => void download(brand.slotClient)}>
              <Icon name="save" />
              {t('Download')}
            </Button>
          </li>
        )}
        <li className="card">{t('Transfer funds into 918KISS wallet to get your login ID and password.')}</li>
        <li className="card">
          <p>{t('Launch the apps in your mobile and login with your ID and password. They look like this:')}</p>
          <DetailList>
            <Detail label={t('username')}>{userName}</Detail>
            <Detail label={t('password')}>{password}</Detail>
          </DetailList>
          <Criteria
            items={[
              'Minimum 6 and Maximum 12 characters',
              'Must contain at least 1 lowercase, 1 uppercase and 1 number'
            ]}
          />
        </li>
      </Steps>
    </Page>
  )
}
