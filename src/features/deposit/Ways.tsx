import { useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queries } from '@/services/queries.ts'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { useAction } from '@/ui/useAction.ts'
import { isWanted, takeForm } from './api.ts'
import { gatewayForm } from './gateway/api.ts'
import { gatewayName } from './gateway/names.ts'
import { Share } from './Share.tsx'
import { kinds, type SiteAccount } from './siteAccounts.ts'
import { Way } from './Way.tsx'
import styles from './Ways.module.css'
import type { Gateway, Section } from './waysToPay.ts'

/** Fetches the form of an account, and gives what opens it. */
const prepareAccount = async (account: string) => {
  const form = await takeForm(account)
  return async () => (await isWanted(form)) && openPage('depositTo', { account })
}

const prepareGateway = async (gateway: string) => {
  await queries.fetchQuery({ ...gatewayForm(gateway), staleTime: 0 })
  return () => openPage('depositBy', { gateway })
}

/** All ways to pay in, grouped as the site groups them. */
export function Ways({ sections }: { sections: Section[] }) {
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
      <ul className={`plate ${styles.ways}`}>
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
    <Way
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
          {t('bankTransactionComm')} <Share of={fee} />
        </small>
      )}
      {subsidy.value > 0 && (
        <small>
          {t('bankSubsidies')} <Share of={subsidy} />
        </small>
      )}
    </Way>
  )
}

/** Their names do not say that they are paid by scanning. */
const onlyByCode = ['jmpay', 'v2him']

function GatewayWay({ gateway, ...choice }: Choice & { gateway: Gateway }) {
  const { code, banks, closed } = gateway
  return (
    <Way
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
    </Way>
  )
}
