import { useStore } from '@tanstack/react-form'
import { lettersAndDigits } from '@/core/fieldRules.ts'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import type { WithdrawalInfo } from './withdrawalInfo.ts'

const addressError = (address: string): TextKey | undefined => {
  if (address === '') return 'Please enter valid Wallet Address'
  return address.length < 26 ? 'Please enter at least 26 characters.' : undefined
}

const oneOf = (offered: { name: string }[], missing: TextKey) =>
  rules((value) => (offered.some(({ name }) => name === value) ? undefined : missing))

export const CoinWallet = withFieldGroup({
  defaultValues: { token: '', network: '', address: '' },
  props: {} as Pick<WithdrawalInfo, 'coins'>,
  render: function CoinWallet({ group, coins }) {
    const t = useTranslate()
    const token = useStore(group.store, ({ values }) => values.token)
    const networks = coins.find(({ name }) => name === token)?.networks ?? []
    return (
      <>
        <group.AppField
          name="token"
          validators={oneOf(coins, 'Please select Token')}
          // The chosen network may not support the new coin.
          listeners={{ onChange: () => group.setFieldValue('network', '') }}
        >
          {(field) => (
            <field.DialogSelectField
              label={t('Token')}
              options={coins.map(({ name }) => ({ value: name, label: name }))}
              required
            />
          )}
        </group.AppField>
        <group.AppField name="network" validators={oneOf(networks, 'Please select Token network')}>
          {(field) => (
            <field.DialogSelectField
              label={t('Network')}
              hint={t('Coins sent to another network are lost.')}
              options={networks.map(({ name, label }) => ({ value: name, label }))}
              required
            />
          )}
        </group.AppField>
        <group.AppField name="address" validators={rules(addressError)}>
          {(field) => (
            <field.TextField
              label={t('Wallet Address')}
              clean={lettersAndDigits}
              maxLength={100}
              autoCapitalize="none"
              autoComplete="off"
              enterKeyHint="done"
              required
            />
          )}
        </group.AppField>
      </>
    )
  }
})
