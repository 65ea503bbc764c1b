import { useStore } from '@tanstack/react-form'
import { useTranslate } from '@/services/language.ts'
import { BankLogo, bankLogoFile } from '@/ui/BankLogo.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, ticked, useAppForm } from '@/ui/useAppForm.tsx'
import { amountError, limitsWith } from '../depositRules.ts'
import { FormButtons } from '../FormButtons.tsx'
import { untilLeft } from '../leaveForm.ts'
import { PromotionField } from '../PromotionField.tsx'
import { usePromotion } from '../usePromotion.ts'
import { asksForNumber, type GatewayForm } from './api.ts'
import { CoinRates } from './CoinRates.tsx'
import { gatewayName } from './names.ts'
import styles from './PaymentForm.module.css'
import { openPaymentPage, orderPage } from './paymentPage.ts'

interface Props {
  given: GatewayForm
  /** Another form is on its way, since the site takes none twice. */
  isRenewing: boolean
}

/** What a gateway has to know before the player can pay. Coins are counted on its own page. */
export function PaymentForm({ given, isRenewing }: Props) {
  const t = useTranslate()
  const { gateway, banks, rates, phones, offers } = given
  const form = useAppForm({
    defaultValues: {
      bank: banks[0]?.id ?? '',
      amount: '',
      phone: (phones.length === 1 && phones[0]) || '',
      terms: false
    },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: () => void run()
  })
  const chosen = useStore(form.store, ({ values }) => values.bank)
  const bank = banks.find(({ id }) => id === chosen)
  const takesPromotions = bank?.takesPromotions !== false
  const choice = usePromotion(offers, takesPromotions)
  const limits = limitsWith(choice.promotion, bank?.limits)
  const waits = isRenewing || choice.searching
  const hasNumber = asksForNumber(given, bank)
  const { run, busy } = useAction(
    () => {
      const { amount, phone } = form.state.values
      return orderPage(given, { bank, amount, phone, promotion: choice.promotion })
    },
    ({ page, endings }) => {
      openPaymentPage(gateway.code, page, endings)
      return untilLeft()
    }
  )
  const logoOf = (code: string) => gateway.banks.find((known) => known.code === code)?.logo ?? ''
  return (
    <Form movesMoney className={styles.form} onSubmit={() => !waits && void form.handleSubmit()}>
      <header className={styles.header}>
        <BankLogo kind="gateway" code={gateway.code} name="" />
        <h1>{gatewayName(gateway.code)}</h1>
      </header>
      {gateway.method === 8 ? (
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
              hasNumber && phone.length < 8 ? 'please_enter_atleast_eight_characters' : undefined
            )}
          >
            {(field) =>
              hasNumber && (
                <field.TextField
                  label={t('Sending number')}
                  required
                  clean={(text) => text.replace(/\D/g, '')}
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
      {takesPromotions && <PromotionField offers={offers} choice={choice} />}
      <form.AppField name="terms" validators={ticked('TermsAcceptError')}>
        {(field) => <field.CheckboxField label={t('pgTerm')} />}
      </form.AppField>
      <FormButtons busy={busy} disabled={waits} />
    </Form>
  )
}
