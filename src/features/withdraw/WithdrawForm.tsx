import { useStore } from '@tanstack/react-form'
import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import { AccountFields } from '@/features/bankAccounts/AccountFields.tsx'
import { balance, referralBalance } from '@/features/wallet/api.ts'
import { Balance } from '@/features/wallet/Wallet.tsx'
import type { UiText } from '@/locales/keys.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, useAppForm } from '@/ui/useAppForm.tsx'
import { refreshWallet, validateAmount, type Withdrawal, withdraw, withdrawalInfo } from './api.ts'
import { CoinWallet } from './CoinWallet.tsx'
import { Review } from './Review.tsx'
import { emptyWithdrawal, withdrawalOf } from './withdrawal.ts'
import type { WithdrawalInfo } from './withdrawalInfo.ts'

export function WithdrawForm({ info }: { info: WithdrawalInfo }) {
  const t = useTranslate()
  const currency = useSiteRecord().settings?.currencyCode ?? ''
  const { data: main } = useQuery(balance)
  const { data: referral } = useQuery(referralBalance)
  const [reviewed, setReviewed] = useState<ReturnType<typeof emptyWithdrawal>>()
  const form = useAppForm({
    defaultValues: emptyWithdrawal(info),
    canSubmitWhenInvalid: true,
    onSubmitInvalid: ({ value }) => {
      showFirstError()
      void refreshWallet(value.wallet)
    },
    onSubmit: ({ value }) => setReviewed(value)
  })
  const target = useStore(form.store, ({ values }) => values.target)
  const hasNoTarget = target === 'existing' && info.accounts.length === 0
  // Customer service can end the promotion or approve an account while the player waits.
  const { isFetching: isRenewing } = useQuery({
    ...withdrawalInfo,
    refetchInterval: (info.hasPromotion || hasNoTarget) && 30_000
  })
  const checking = useStore(form.store, ({ isSubmitting }) => isSubmitting)
  const { run, busy } = useAction(async (withdrawal: Withdrawal) => {
    const message = await withdraw(withdrawal).finally(() => setReviewed(undefined))
    void showAlert({ tone: 'success', body: message ? { literal: message } : 'Your withdrawal is being processed.' })
  })

  const amountError = (amount: string): UiText | undefined => {
    const { min, max = Number.POSITIVE_INFINITY } = info.limits
    const sum = Number(amount)
    const inWallet = form.state.values.wallet === 'game' ? main : referral
    const formatLimit = (limit: number) => `${currency} ${formatAmount(limit)}`.trim()
    if (sum === 0) return 'ValidWithdrawAmountError'
    if (sum < min) return { literal: t('At least {amount}', { amount: formatLimit(min) }) }
    if (sum > max) return { literal: t('At most {amount}', { amount: formatLimit(max) }) }
    return inWallet !== undefined && sum > inWallet ? 'WithdrawalAmountMoreThenWallet' : undefined
  }

  const validateAgain = useEffectEvent(() => {
    // Before the first attempt, an error of the site would be replaced by one that does not show yet.
    if (form.state.submissionAttempts > 0) void form.validateField('amount', 'change')
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a newer balance can make the same amount right or wrong
  useEffect(() => validateAgain(), [main, referral])

  return (
    <Form movesMoney onSubmit={() => void form.handleSubmit()}>
      <form.AppField name="wallet">
        {(field) => (
          <field.RadioField
            label={t('Withdraw from')}
            columns={1}
            options={[
              { value: 'game', label: t('WalletBalance2'), note: <Balance wallet={balance} /> },
              { value: 'referral', label: t('ReferralWallet'), note: <Balance wallet={referralBalance} /> }
            ]}
          />
        )}
      </form.AppField>
      {info.hasPromotion ? (
        <EmptyState>{t('WithdrawalPromoError')}</EmptyState>
      ) : (
        <form.AppField
          name="amount"
          validators={{
            ...rules(amountError, (amount) => validateAmount(amount, form.state.values.wallet)),
            onChangeListenTo: ['wallet']
          }}
        >
          {(field) => (
            <field.AmountField
              label={t('TotalValue')}
              limits={info.limits}
              placeholder={t('AmountHint')}
              required
              enterKeyHint="done"
            />
          )}
        </form.AppField>
      )}
      <form.AppField name="target">
        {(field) => (
          <field.RadioField
            label={t('Withdraw to')}
            options={[
              { value: 'existing', label: t('registed') },
              ...(info.accountForm.kinds.length > 0 ? [{ value: 'new', label: t('newBank') }] : []),
              ...(info.coins.length > 0 ? [{ value: 'coin2pay', label: t('Crypto Currency') }] : [])
            ]}
          />
        )}
      </form.AppField>
      {hasNoTarget && <EmptyState>{t('No account is ready for a withdrawal yet.')}</EmptyState>}
      {target === 'existing' && info.accounts.length > 0 && (
        <form.AppField
          name="account"
          // A restored form may contain an account that no longer exists.
          validators={rules((account) =>
            info.accounts.some(({ id }) => id === account) ? undefined : 'ValidWithdrawBankError'
          )}
        >
          {(field) => (
            <field.SelectField
              label={t('BankTranscationName')}
              options={info.accounts.map(({ id, bank, number, logo }) => ({
                value: id,
                label: `${bank} (${number})`,
                picture: logo
              }))}
              required
            />
          )}
        </form.AppField>
      )}
      {target === 'new' && <AccountFields form={form} fields="newAccount" offered={info.accountForm} withoutHolder />}
      {target === 'coin2pay' && <CoinWallet form={form} fields="coinWallet" coins={info.coins} />}
      <DetailList className="card">
        <Detail label={t('FullNameMandatory')}>{info.holder}</Detail>
      </DetailList>
      <Button type="submit" busy={busy || checking} disabled={info.hasPromotion || hasNoTarget}>
        {t('MenuWithdraw')}
      </Button>
      {reviewed && (
        <Review
          withdrawal={withdrawalOf(reviewed, info)}
          info={info}
          busy={busy || isRenewing}
          onConfirm={(withdrawal) => void run(withdrawal)}
          onClose={() => busy || setReviewed(undefined)}
        />
      )}
    </Form>
  )
}
