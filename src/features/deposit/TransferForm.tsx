import { formatAmount } from '@/core/money.ts'
import { openAddAccount } from '@/features/bankAccounts/openAddAccount.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, ticked, useAppForm } from '@/ui/useAppForm.tsx'
import { AccountDetails } from './AccountDetails.tsx'
import { type DepositForm, fetchDepositForm, isWanted, sendDeposit } from './api.ts'
import { amountError, limitsWith, referenceAdvice, referenceError } from './depositRules.ts'
import { FormButtons } from './FormButtons.tsx'
import { leaveForm, untilLeft } from './leaveForm.ts'
import { PromotionField } from './PromotionField.tsx'
import { SiteAccountSelect } from './SiteAccountSelect.tsx'
import { kinds, maskTail } from './siteAccounts.ts'
import styles from './TransferForm.module.css'
import { usePromotion } from './usePromotion.ts'

interface Props {
  given: DepositForm
  /** Another form is on its way, since the site takes none twice. */
  isRenewing: boolean
}

/** What the player tells the site about a transfer. */
export function TransferForm({ given, isRenewing }: Props) {
  const t = useTranslate()
  const currency = useSite().settings?.currencyCode ?? ''
  const { account, ownAccounts, offers, mayAddAccount } = given
  const { kind } = account
  const needsReference = kinds[kind].method === 6 || kinds[kind].method === 7
  const choice = usePromotion(offers)
  const limits = limitsWith(choice.promotion, account.limits)
  const form = useAppForm({
    defaultValues: {
      amount: '',
      // Who has one account pays from that.
      from: (ownAccounts.length === 1 && ownAccounts[0]?.id) || '',
      reference: '',
      receipt: undefined as File | undefined,
      terms: false
    },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: () => void sending.run()
  })
  const sending = useAction(
    async () => {
      const { terms, ...values } = form.state.values
      await sendDeposit(given, { ...values, promotion: choice.promotion })
      const sent = t('Successfully deposit {amount}. Waiting for admin approval!', {
        amount: `${currency} ${formatAmount(Number(values.amount))}`.trim()
      })
      // Also who has left the page by now has to know.
      await showAlert({ tone: 'success', body: { site: sent } })
    },
    () => {
      leaveForm()
      return untilLeft()
    }
  )
  const changing = useAction(fetchDepositForm, async (next) => {
    // The site takes only the form that it gave last.
    if (!(await isWanted(next))) return fetchDepositForm(account.id)
    choice.choose(undefined)
    openPage('depositTo', { account: next.account.id })
  })
  const waits = changing.busy || isRenewing || choice.searching
  return (
    <Form movesMoney className={styles.form} onSubmit={() => !waits && void form.handleSubmit()}>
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
                options={ownAccounts.map(({ id, bank, number }) => ({
                  value: id,
                  label: `${bank} - ${maskTail(number)}`
                }))}
              />
            )}
          </form.AppField>
          {mayAddAccount && (
            <Button variant="tertiary" onClick={() => void openAddAccount()}>
              + {t('Add')}
            </Button>
          )}
        </div>
      )}
      <SiteAccountSelect
        account={account}
        disabled={changing.busy || sending.busy}
        onChange={(id) => void changing.run(id)}
      />
      <AccountDetails account={account} />
      <PromotionField offers={offers} choice={choice} checksAll />
      <form.AppField name="amount" validators={rules(amountError(limits))}>
        {(field) => <field.AmountField label={t('DepositAmount')} limits={limits} required enterKeyHint="next" />}
      </form.AppField>
      <form.AppField name="reference" validators={rules((text) => (needsReference ? referenceError(text) : undefined))}>
        {(field) => (
          <field.TextField
            label={t('ReferenceNumber')}
            placeholder={t('ReferenceNumber1')}
            warn={referenceAdvice}
            required={needsReference}
            maxLength={35}
            autoComplete="off"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
      <form.AppField name="receipt">{(field) => <field.PictureField label={t('TransferRecipt')} />}</form.AppField>
      <form.AppField name="terms" validators={ticked('TermsAcceptError')}>
        {(field) => <field.CheckboxField label={t('agreeTerm')} />}
      </form.AppField>
      <FormButtons busy={sending.busy} disabled={waits} />
    </Form>
  )
}
