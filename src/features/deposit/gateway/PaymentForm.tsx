import { useStore } from '@tanstack/react-form'
import { onlyDigits } from '@/core/fieldRules.ts'
import { useTranslate } from '@/services/language.ts'
import { BankLogo, bankLogoFile } from '@/ui/BankLogo.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { required, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { amountError, limitsWith } from '../depositRules.ts'
import { FormButtons } from '../FormButtons.tsx'
import { stayBusy } from '../leaveForm.ts'
import { PromotionField, RemovedPromotion } from '../PromotionField.tsx'
import { usePromotion } from '../usePromotion.ts'
import { type GatewayForm, needsPhoneNumber, type Payment } from './api.ts'
import { CoinRates } from './CoinRates.tsx'
import { gatewayName } from './names.ts'
import styles from './PaymentForm.module.css'
import { openPaymentPage, orderPage } from './paymentPage.ts'

interface Props {
  siteForm: GatewayForm
  /** A new form is loading: the site accepts each one only once. */
  isRenewing: boolean
}

/** The form before the gateway's own page. For crypto, the player enters the amount on that page. */
export function PaymentForm({ siteForm, isRenewing }: Props) {
  const t = useTranslate()
  const { gateway, banks, rates, phones, offers } = siteForm
  const isCrypto = gateway.kind === 'crypto'
  const form = useAppForm({
    defaultValues: {
      bank: banks[0]?.id ?? '',
      amount: '',
      phone: (phones.length === 1 && phones[0]) || '',
      terms: false
    },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: ({ value: { amount, phone } }) =>
      choice.remindOfCode() || run({ bank, amount, phone, promotion: choice.promotion })
  })
  const chosen = useStore(form.store, ({ values }) => values.bank)
  const bank = banks.find(({ id }) => id === chosen)
  const allowsPromotions = bank?.allowsPromotions !== false
  const choice = usePromotion(offers, allowsPromotions)
  const limits = limitsWith(choice.promotion, bank?.limits)
  const isReady = !isRenewing && !choice.searching
  const needsNumber = needsPhoneNumber(siteForm, bank)
  const { run, busy } = useAction(
    (payment: Payment) => orderPage(siteForm, payment),
    ({ page, endings }) => {
      openPaymentPage(gateway.code, page, endings)
      return stayBusy()
    }
  )
  const logoOf = (code: string) => gateway.banks.find((known) => known.code === code)?.logo ?? ''
  return (
    <Form movesMoney className={styles.form} onSubmit={() => isReady && void form.handleSubmit()}>
      <header className={styles.header}>
        <BankLogo kind="gateway" code={gateway.code} name="" />
        <h1>{gatewayName(gateway.code)}</h1>
      </header>
      {isCrypto ? (
        <CoinRates rates={rates} />
      ) : (
        <>
          <form.AppField
            name="bank"
            validators={rules((id) => (banks.some((bank) => bank.id === id) ? undefined : 'PleaseSelectBank'))}
          >
            {(field) => (
              <field.SelectField
                label={t('Bank')}
                required
                placeholder={t('PleaseSelectBank')}
                options={banks.map(({ id, code, name }) => ({
                  value: id,
                  label: name,
                  picture: bankLogoFile(logoOf(code), 'gateway')
                }))}
              />
            )}
          </form.AppField>
          <form.AppField
            name="phone"
            validators={rules((phone) =>
              needsNumber && phone.length < 8 ? 'please_enter_atleast_eight_characters' : undefined
            )}
          >
            {(field) =>
              needsNumber && (
                <field.TextField
                  label={t('Sending number')}
                  required
                  clean={onlyDigits}
                  maxLength={30}
                  inputMode="numeric"
                  autoComplete="off"
                  list="known-numbers"
                  enterKeyHint="next"
                />
              )
            }
          </form.AppField>
          <datalist id="known-numbers">
            {phones.map((phone) => (
              <option key={phone} value={phone} />
            ))}
          </datalist>
          <form.AppField name="amount" validators={rules(amountError(limits))}>
            {(field) => <field.AmountField label={t('DepositAmount')} limits={limits} required enterKeyHint="done" />}
          </form.AppField>
        </>
      )}
      <RemovedPromotion choice={choice} />
      {allowsPromotions && <PromotionField offers={offers} choice={choice} />}
      <form.AppField name="terms" validators={required('TermsAcceptError')}>
        {(field) => <field.CheckboxField label={t('pgTerm')} />}
      </form.AppField>
      <FormButtons busy={busy} disabled={!isReady} />
    </Form>
  )
}
