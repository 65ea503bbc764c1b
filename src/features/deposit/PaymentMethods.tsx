import { useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { useAction } from '@/ui/useAction.ts'
import { fetchDepositForm, isWanted } from './api.ts'
import { FeeAmount } from './FeeAmount.tsx'
import { gatewayForm } from './gateway/api.ts'
import { gatewayName } from './gateway/names.ts'
import { PaymentMethod } from './PaymentMethod.tsx'
import styles from './PaymentMethods.module.css'
import type { Gateway, Section } from './paymentSections.ts'
import { kinds, type SiteAccount } from './siteAccounts.ts'

/** Fetches the form of an account, and gives what opens it. */
const prepareAccount = async (account: string) => {
  const form = await fetchDepositForm(account)
  return async () => (await isWanted(form)) && openPage('depositTo', { account })
}

const prepareGateway = async (gateway: string) => {
  await queryClient.fetchQuery({ ...gatewayForm(gateway), staleTime: 0 })
  return () => openPage('depositBy', { gateway })
}

/** All ways to pay in, grouped as the site groups them. */
export function PaymentMethods({ sections }: { sections: Section[] }) {
  const t = useTranslate()
  const [chosen, setChosen] = useState('')
  const { run, busy } = useAction(
    (way: string, prepare: (way: string) => Promise<() => unknown>) => {
      setChosen(way)
      return prepare(way)
    },
    (open) => open(),
    'warning'
  )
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
      <ul className={`card ${styles.ways}`}>
        {accounts.map((account) => (
          <AccountWay
            key={account.id}
            account={account}
            busy={busy && chosen === account.id}
            onChoose={() => void run(account.id, prepareAccount)}
          />
        ))}
        {gateways.map((gateway) => (
          <GatewayWay
            key={gateway.id}
            gateway={gateway}
            busy={busy && chosen === gateway.id}
            onChoose={() => void run(gateway.id, prepareGateway)}
          />
        ))}
      </ul>
    </section>
  ))
}

interface Choice {
  busy: boolean
  onChoose: () => void
}

function AccountWay({ account, ...choice }: Choice & { account: SiteAccount }) {
  const t = useTranslate()
  const { kind, name, logo, limits, fee, subsidy, offline } = account
  return (
    <PaymentMethod
      {...choice}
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

/** Their names do not say that they are paid by scanning. */
const onlyByCode = ['jmpay', 'v2him']

function GatewayWay({ gateway, ...choice }: Choice & { gateway: Gateway }) {
  const { code, banks, closed } = gateway
  return (
    <PaymentMethod
      {...choice}
      name={gatewayName(code) + (onlyByCode.includes(code) ? ' (QRIS)' : '')}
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
