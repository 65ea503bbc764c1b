import { useStore } from '@tanstack/react-form'
import { validateAccountNumber } from '@/features/bankAccounts/api.ts'
import { numberLength } from '@/features/bankAccounts/bankAccountRules.ts'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import { methods } from './api.ts'
import type { BankKind, WithdrawalInfo } from './withdrawalInfo.ts'

/** An account that the player has not registered yet. */
export const NewAccountFields = withFieldGroup({
  defaultValues: { kind: 'bank' as BankKind, bank: '', number: '' },
  props: {} as { info: Pick<WithdrawalInfo, 'banks' | 'newKinds'> },
  render: function NewAccountFields({ group, info: { banks, newKinds } }) {
    const t = useTranslate()
    const { kind, bank } = useStore(group.store, ({ values }) => values)
    const [min, max] = numberLength(methods[kind], banks[kind].find(({ name }) => name === bank)?.code)
    const digits = t('AccountNumberRequired')
    const numberError = (number: string): UiText | undefined => {
      if (number === '') return 'AccountNumberValidationError2'
      if (number.length < min) return { site: `${t('AccountNumberMinimum')} ${min} ${digits}` }
      return number.length > max ? { site: `${t('AccountNumberMaximum')} ${max} ${digits}` } : undefined
    }
    return (
      <>
        {newKinds.length > 1 && (
          <group.AppField name="kind" listeners={{ onChange: () => group.setFieldValue('bank', '') }}>
            {(field) => (
              <field.RadioField
                label={t('NewAccountType')}
                options={[
                  { value: 'bank', label: t('Bank') },
                  { value: 'ewallet', label: t('E-wallet') }
                ]}
              />
            )}
          </group.AppField>
        )}
        <group.AppField
          name="bank"
          validators={rules((bank) =>
            banks[kind].some(({ name }) => name === bank) ? undefined : 'ValidWithdrawBankError'
          )}
        >
          {(field) => (
            <field.SelectField
              label={t(kind === 'bank' ? 'Bank' : 'E-wallet')}
              options={banks[kind].map(({ name, logo }) => ({ value: name, label: name, picture: logo }))}
              required
            />
          )}
        </group.AppField>
        <group.AppField
          name="number"
          validators={{
            ...rules(numberError, (number) => validateAccountNumber(methods[group.state.values.kind], number)),
            onChangeListenTo: ['kind', 'bank']
          }}
        >
          {(field) => (
            <field.TextField
              label={t('BankAccountNumber')}
              clean={(text) => text.replace(/\D/g, '')}
              hint={`${min === max ? min : `${min} - ${max}`} ${digits}`}
              inputMode="numeric"
              autoComplete="off"
              maxLength={100}
              enterKeyHint="done"
              required
            />
          )}
        </group.AppField>
      </>
    )
  }
})
