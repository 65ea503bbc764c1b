import { useQuery } from '@tanstack/react-query'
import { openAddAccount } from '@/features/bankAccounts/openAddAccount.ts'
import { bankAccountCheck } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Button } from '@/ui/Button.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { BonusPage } from './BonusPage.tsx'
import styles from './MyPromotionsPage.module.css'
import { MyPromotionView } from './MyPromotionView.tsx'
import { TurnoverProgress } from './TurnoverProgress.tsx'

const tabs = { promotion: 'My promotion', bonus: 'my_bonus', turnover: 'my_turnover' } as const

type Tab = keyof typeof tabs

const isTab = (name = ''): name is Tab => name in tabs

export default function MyPromotionsPage({ args }: { args: { tab?: string } }) {
  const t = useTranslate()
  const tab = isTab(args.tab) ? args.tab : 'promotion'
  return (
    <>
      <div className={styles.tabs} {...coloursFor('member')}>
        <Tabs
          label={t('My promotions')}
          value={tab}
          onChange={(next) => openPage('myPromotion', { tab: next })}
          items={(Object.keys(tabs) as Tab[]).map((value) => ({ value, label: t(tabs[value]) }))}
        />
      </div>
      <Page colours="myPromotions">
        {tab === 'promotion' && <MyPromotionView />}
        {tab === 'bonus' && <BonusGate />}
        {tab === 'turnover' && <TurnoverProgress />}
      </Page>
    </>
  )
}

/** The site gives bonuses only to players with a bank account. */
function BonusGate() {
  const t = useTranslate()
  const state = useQuery(bankAccountCheck)
  // If it is unknown whether the player has an account, show the bonuses.
  if (state.isError) return <BonusPage />
  return (
    <QueryContent query={state}>
      {({ needsBankAccount }) =>
        needsBankAccount ? (
          <div className={`card ${styles.notice}`}>
            <p>{t('To get a bonus, you need a bank account that we can pay into. Please register yours first.')}</p>
            <Button onClick={() => void openAddAccount('bank')}>{t('Register bank account')}</Button>
          </div>
        ) : (
          <BonusPage />
        )
      }
    </QueryContent>
  )
}
