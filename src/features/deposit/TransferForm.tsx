import { useQuery } from '@tanstack/react-query'
import { formatAmount } from '@/core/money.ts'
import { openAddAccount } from '@/features/bankAccounts/openAddAccount.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { translate, useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Button } from '@/ui/Button.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { useAction } from '@/ui/useAction.ts'
import { required, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { AccountDetails } from './AccountDetails.tsx'
import {
  confirmIfOffline,
  currentAccount,
  type Deposit,
  type DepositForm,
  fetchDepositForm,
  sendDeposit
} from './api.ts'
import { amountError, limitsWith, referenceError, referenceWarning } from './depositRules.ts'
import { FormButtons } from './FormButtons.tsx'
import { leaveForm, stayBusy } from './leaveForm.ts'
import { PromotionField, RemovedPromotion } from './PromotionField.tsx'
import { SiteAccountSelect } from './SiteAccountSelect.tsx'
import { kinds, maskTail } from './siteAccounts.ts'
import styles from './TransferForm.module.css'
import { renewForm } from './trackDeposit.ts'
import { usePromotion } from './usePromotion.ts'

interface Props {
  siteForm: DepositForm
  /** A new form is loading: the site accepts each one only once. */
  isRenewing: boolean
}

/** Tells the site about a transfer that the player makes outside of the app. */
export function TransferForm({ siteForm, isRenewing }: Props) {
  const t = useTranslate()
  const currency = useSiteRecord().settings?.currencyCode ?? ''
  const { ownAccounts, offers, mayAddAccount } = siteForm
  const current = useQuery(currentAccount(siteForm.account.id))
  const account = current.data ?? siteForm.account
  const { kind } = account
  const needsReference = kind !== 'bank' && kind !== 'crypto'
  const choice = usePromotion(offers)
  const limits = limitsWith(choice.promotion, account.limits)
  const form = useAppForm({
    defaultValues: {
      amount: '',
      from: (ownAccounts.length === 1 && ownAccounts[0]?.id) || '',
      reference: '',
      receipt: undefined as File | undefined,
      terms: false
    },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: ({ value: { terms, ...values } }) =>
      choice.remindOfCode() || sending.run({ ...values, promotion: choice.promotion })
  })
  const sending = useAction(
    async (deposit: Deposit) => {
      await sendDeposit(siteForm, deposit)
      // The form stays if the player has opened the live chat over it.
      form.reset()
      choice.choose()
      choice.setCode(undefined)
      const sent = translate('Successfully deposit {amount}. Waiting for admin approval!', {
        amount: `${currency} ${formatAmount(Number(deposit.amount))}`.trim()
      })
      // Part of the action itself, so that it also shows if the player has left the page meanwhile.
      await showAlert({ tone: 'success', body: { literal: sent } })
    },
    () => {
      leaveForm()
      return stayBusy()
    }
  )
  const accountChange = useAction(fetchDepositForm, async (next) => {
    // The site accepts only the form that it sent last, so the current account needs a new one.
    if (!(await confirmIfOffline(next))) return renewForm()
    openPage('depositTo', { account: next.account.id })
  })
  const isReady = !accountChange.busy && !isRenewing && !choice.searching
  return (
    <Form movesMoney className={styles.form} onSubmit={() => isReady && void form.handleSubmit()}>
      <header>
        <h1>{t(kinds[kind].name)}</h1>
        {kind === 'bank' && <p>{t('manualApprove')}</p>}
      </header>
      {kind === 'bank' && (
        <div className={styles.from} {...coloursFor('depositAccounts')}>
          <form.AppField
            name="from"
            validators={rules((from) =>
              ownAccounts.some(({ id }) => id === from) ? undefined : 'Please Select Valid Sender Bank Details'
            )}
          >
            {(field) => (
              <field.SelectField
                label={t('senderBank')}
                required
                placeholder={t('dropdownHint')}
                empty={t('No approved account yet')}
                options={ownAccounts.map(({ id, bank, number }) => ({
                  value: id,
                  label: `${bank} - ${maskTail(number)}`
                }))}
              />
            )}
          </form.AppField>
          {mayAddAccount && (
            <Button variant="tertiary" onClick={() => void openAddAccount().then(renewForm)}>
              + {t('Add')}
            </Button>
          )}
        </div>
      )}
      <SiteAccountSelect
        account={account}
        disabled={accountChange.busy || sending.busy}
        onChange={(id) => void accountChange.run(id)}
      />
      <QueryContent query={current} placeholder={<Skeleton height={account.picture ? 557 : 276} />}>
        {(open) =>
          open ? (
            <AccountDetails account={open} />
          ) : (
            <EmptyState>{t('This account is closed. Please choose another one.')}</EmptyState>
          )
        }
      </QueryContent>
      <RemovedPromotion choice={choice} />
      <PromotionField offers={offers} choice={choice} validatesAll />
      <form.AppField name="amount" validators={rules(amountError(limits))}>
        {(field) => <field.AmountField label={t('DepositAmount')} limits={limits} required enterKeyHint="next" />}
      </form.AppField>
      <form.AppField name="reference" validators={rules((text) => (needsReference ? referenceError(text) : undefined))}>
        {(field) => (
          <field.TextField
            label={t('ReferenceNumber')}
            placeholder={t('ReferenceNumber1')}
            warn={referenceWarning}
            required={needsReference}
            maxLength={35}
            autoComplete="off"
            autoCapitalize="none"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
      <form.AppField name="receipt">{(field) => <field.PictureField label={t('TransferRecipt')} />}</form.AppField>
      <form.AppField name="terms" validators={required('TermsAcceptError')}>
        {(field) => <field.CheckboxField label={t('agreeTerm')} />}
      </form.AppField>
      <FormButtons busy={sending.busy} disabled={!isReady} />
    </Form>
  )
}
