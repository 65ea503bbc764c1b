import { useRef, useState } from 'react'
import { brand } from '@/core/brand.ts'
import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isStillOn, useRoute } from '@/services/route.ts'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { showError } from '@/ui/useAction.ts'
import { AccountTile } from './AccountTile.tsx'
import { confirmIfOffline, fetchDepositForm } from './api.ts'
import { FeeAmount } from './FeeAmount.tsx'
import { gatewayForm } from './gateway/api.ts'
import { gatewayName } from './gateway/names.ts'
import { PaymentMethod } from './PaymentMethod.tsx'
import styles from './PaymentMethods.module.css'
import type { Gateway, Section } from './paymentSections.ts'
import { kinds, type SiteAccount } from './siteAccounts.ts'
import { formKey } from './trackDeposit.ts'

/** Fetches the form before its page opens. Returns the function that opens the page. */
const prepareAccount = async (account: string) => {
  const form = await fetchDepositForm(account)
  return async () => (await confirmIfOffline(form)) && openPage('depositTo', { account })
}

const prepareGateway = async (gateway: string) => {
  await queryClient.fetchQuery({ ...gatewayForm(gateway), staleTime: 0 })
  return () => openPage('depositBy', { gateway })
}

export function PaymentMethods({ sections }: { sections: Section[] }) {
  const t = useTranslate()
  /** The payment method whose form is loading. */
  const [chosen, setChosen] = useState<string>()
  const lastTap = useRef<object>(undefined)
  /** A tap on another payment method replaces the last one. */
  const choose = async (id: string, prepare: (id: string) => Promise<() => unknown>) => {
    if (id === chosen) return
    const tap = {}
    lastTap.current = tap
    setChosen(id)
    const from = useRoute.getState()
    try {
      // The site accepts only the form that it sent last, so an older one is useless.
      await queryClient.cancelQueries({ queryKey: [formKey] })
      const open = await prepare(id)
      if (lastTap.current === tap && isStillOn(from)) await open()
    } catch (failure) {
      if (lastTap.current === tap) void showError(failure, 'warning')
    }
    if (lastTap.current === tap) setChosen(undefined)
  }
  const Account = brand.accountLogos ? AccountTile : AccountMethod
  return sections.map(({ title, accounts = [], gateways = [] }) => (
    <section key={`${title} ${gateways.length}`}>
      <SectionTitle
        action={
          accounts[0]?.kind === 'crypto' ? { label: t('Tutorial'), onClick: () => openPage('tutorials') } : undefined
        }
      >
        {t(title)}
        <small className={styles.check}>{t(accounts.length > 0 ? 'manualCheck' : 'autoCheck')}</small>
      </SectionTitle>
      <ul className={brand.accountLogos && accounts.length > 0 ? styles.tiles : `card ${styles.methods}`}>
        {accounts.map((account) => (
          <Account
            key={account.id}
            account={account}
            busy={chosen === account.id}
            onChoose={() => void choose(account.id, prepareAccount)}
          />
        ))}
        {gateways.map((gateway) => (
          <GatewayMethod
            key={gateway.id}
            gateway={gateway}
            busy={chosen === gateway.id}
            onChoose={() => void choose(gateway.id, prepareGateway)}
          />
        ))}
      </ul>
    </section>
  ))
}

interface MethodProps {
  busy: boolean
  onChoose: () => void
}

function AccountMethod({ account, ...method }: MethodProps & { account: SiteAccount }) {
  const t = useTranslate()
  const { kind, name, logo, limits, fee, subsidy, offline } = account
  return (
    <PaymentMethod
      {...method}
      name={name}
      logo={<BankLogo kind={kinds[kind].logos} code={logo} name={name} />}
      state={offline ? 'offline' : 'online'}
    >
      <small>
        {formatAmount(limits.min)}
        {limits.max ? ` – ${formatAmount(limits.max)}` : '+'}
      </small>
      {fee.value > 0 && (
        <small>
          {t('bankTransactionComm')} <FeeAmount fee={fee} />
        </small>
      )}
      {subsidy.value > 0 && (
        <small>
          {t('bankSubsidies')} <FeeAmount fee={subsidy} />
        </small>
      )}
    </PaymentMethod>
  )
}

/** These gateways accept only QR codes, which their names do not say. */
const qrisOnly = ['jmpay', 'v2him']

function GatewayMethod({ gateway, ...method }: MethodProps & { gateway: Gateway }) {
  const { code, banks, closed } = gateway
  return (
    <PaymentMethod
      {...method}
      name={gatewayName(code) + (qrisOnly.includes(code) ? ' (QRIS)' : '')}
      logo={<BankLogo kind="gateway" code={code} name={code} />}
      state={closed ? 'closed' : 'online'}
    >
      <span className={styles.banks}>
        {banks.map((bank) => (
          <BankLogo key={bank.code} kind="gateway" code={bank.logo} name={bank.code} />
        ))}
      </span>
    </PaymentMethod>
  )
}
