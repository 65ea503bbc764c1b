import { useStore } from '@tanstack/react-form'
import type { AccountKind } from '@/core/accountKinds.ts'
import { onlyDigits } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import { type Account, type AccountForm, validateAccountNumber } from './api.ts'
import { holderError, numberLength, plainLetters } from './bankAccountRules.ts'

export const newAccount = ({ kinds, holder }: AccountForm): Account => ({
  kind: kinds[0]?.kind ?? 'bank',
  bank: '',
  number: '',
  holder
})

export const AccountFields = withFieldGroup({
  defaultValues: {} as Account,
  props: {} as {
    offered: AccountForm
    /** The page shows the name on the account itself. */
    withoutHolder?: boolean
    hasNextField?: boolean
    /** Validates the account number with the site. */
    check?: (kind: AccountKind, number: string) => Promise<UiText | undefined>
  },
  render: function AccountFields({
    group,
    offered,
    withoutHolder = false,
    hasNextField = false,
    check = validateAccountNumber
  }) {
    const t = useTranslate()
    const account = useStore(group.store, ({ values }) => values)
    const isBank = account.kind === 'bank'
    const banksOf = (chosen: AccountKind) => offered.kinds.find(({ kind }) => kind === chosen)?.banks ?? []
    const lengthOf = ({ kind, bank }: Account) =>
      numberLength(kind, banksOf(kind).find(({ name }) => name === bank)?.code)
    const [min, max] = lengthOf(account)

    // Reads the values from the form: when the player chooses a bank, this runs before React renders the choice.
    const numberError = (number: string): UiText | undefined => {
      if (number === '') return 'AccountNumberValidationError2'
      const [min, max] = lengthOf(group.state.values)
      const digits = t('AccountNumberRequired')
      if (number.length < min) return { literal: `${t('AccountNumberMinimum')} ${min} ${digits}` }
      return number.length > max ? { literal: `${t('AccountNumberMaximum')} ${max} ${digits}` } : undefined
    }
    return (
      <>
        {!withoutHolder && (
          <group.AppField
            name="holder"
            // A name that comes from the site is not validated.
            validators={offered.holder ? {} : rules((name) => holderError(name, offered.holderRule))}
          >
            {(field) => (
              <field.TextField
                label={t('FullNameProfile')}
                required={offered.holder === ''}
                clean={plainLetters}
                hint={t(offered.holder ? 'Only accounts in this name can be added.' : 'FullNameCondition')}
                icon={offered.holder ? 'lock' : 'player'}
                readOnly={offered.holder !== ''}
                autoComplete="name"
                autoCapitalize="words"
                enterKeyHint="next"
              />
            )}
          </group.AppField>
        )}
        <group.AppField name="kind" listeners={{ onChange: () => group.resetField('bank') }}>
          {(field) => (
            <field.RadioField
              label={t('transactionType')}
              options={offered.kinds.map(({ kind }) => ({
                value: kind,
                label: t(kind === 'bank' ? 'Bank' : 'E-wallet')
              }))}
            />
          )}
        </group.AppField>
        <group.AppField
          name="bank"
          // A restored form may contain a bank that the site no longer offers.
          validators={rules((bank) =>
            banksOf(group.state.values.kind).some(({ name }) => name === bank) ? undefined : 'BankListError'
          )}
        >
          {(field) => (
            <field.SelectField
              label={t(isBank ? 'Bank' : 'E-wallet')}
              required
              options={banksOf(account.kind).map(({ name, logo }) => ({ value: name, label: name, picture: logo }))}
            />
          )}
        </group.AppField>
        <group.AppField
          name="number"
          validators={{
            ...rules(numberError, (number) => check(group.state.values.kind, number)),
            onChangeListenTo: ['kind', 'bank']
          }}
        >
          {(field) => (
            <field.TextField
              label={t(isBank ? 'BankAccountNumberFull' : 'E-wallet number')}
              required
              clean={onlyDigits}
              maxLength={100}
              hint={
                min === max ? t('{count} digits', { count: max }) : t('{from} to {to} digits', { from: min, to: max })
              }
              inputMode="numeric"
              autoComplete="off"
              enterKeyHint={hasNextField ? 'next' : 'done'}
            />
          )}
        </group.AppField>
      </>
    )
  }
})
