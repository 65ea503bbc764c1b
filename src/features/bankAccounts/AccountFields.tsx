import { useStore } from '@tanstack/react-form'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import { type Account, type AccountForm, validateAccountNumber } from './api.ts'
import { holderError, numberLength, plainLetters } from './bankAccountRules.ts'

export const newAccount = ({ kinds, holder }: AccountForm): Account => ({
  method: kinds[0]?.method ?? '',
  bank: '',
  number: '',
  holder
})

export const AccountFields = withFieldGroup({
  defaultValues: { method: '', bank: '', number: '', holder: '' } as Account,
  props: {} as {
    offered: AccountForm
    hasNextField?: boolean
    /** Validates the account number with the site. */
    check?: (method: string, number: string) => Promise<UiText | undefined>
  },
  render: function AccountFields({ group, offered, hasNextField = false, check = validateAccountNumber }) {
    const t = useTranslate()
    const account = useStore(group.store, ({ values }) => values)
    const { method } = account
    const isBank = method === '5'
    const banksOf = (chosen: string) => offered.kinds.find((kind) => kind.method === chosen)?.banks ?? []
    const lengthOf = ({ method, bank }: Account) =>
      numberLength(method, banksOf(method).find(({ name }) => name === bank)?.code)
    const formatLength = ([from, to]: [number, number]) =>
      from === to ? t('{count} digits', { count: to }) : t('{from} to {to} digits', { from, to })

    // Reads the values from the form: when the player chooses a bank, this runs before React renders the choice.
    const numberError = (number: string): UiText | undefined => {
      if (number === '') return 'AccountNumberValidationError2'
      const [from, to] = lengthOf(group.state.values)
      const fits = number.length >= from && number.length <= to
      return fits ? undefined : { site: t('It must have {length}', { length: formatLength([from, to]) }) }
    }
    return (
      <>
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
        <group.AppField name="method" listeners={{ onChange: () => group.resetField('bank') }}>
          {(field) => (
            <field.RadioField
              label={t('transactionType')}
              options={offered.kinds.map((kind) => ({
                value: kind.method,
                label: t(kind.method === '5' ? 'Bank' : 'E-wallet')
              }))}
            />
          )}
        </group.AppField>
        <group.AppField name="bank" validators={rules((name) => (name === '' ? 'BankListError' : undefined))}>
          {(field) => (
            <field.SelectField
              label={t(isBank ? 'Bank' : 'E-wallet')}
              required
              options={banksOf(method).map(({ name, logo }) => ({ value: name, label: name, picture: logo }))}
            />
          )}
        </group.AppField>
        <group.AppField
          name="number"
          validators={{
            ...rules(numberError, (number) => check(group.state.values.method, number)),
            onChangeListenTo: ['method', 'bank']
          }}
        >
          {(field) => (
            <field.TextField
              label={t(isBank ? 'BankAccountNumberFull' : 'E-wallet number')}
              required
              clean={(text) => text.replace(/\D/g, '').slice(0, 100)}
              hint={formatLength(lengthOf(account))}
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
