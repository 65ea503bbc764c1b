import { lettersAndDigits, userNameError } from '@/core/fieldRules.ts'
import { userNameTaken } from '@/features/auth/credentials.ts'
import { emptyPasswords, NewPassword } from '@/features/auth/NewPassword.tsx'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import type { RegisterSettings } from './api.ts'
import { passwordRule } from './detailRules.ts'

export const emptyLogin = { userName: '', passwords: emptyPasswords }

export const LoginFields = withFieldGroup({
  defaultValues: emptyLogin,
  props: {} as { settings: RegisterSettings },
  render: function LoginFields({ group, settings }) {
    const t = useTranslate()
    return (
      <>
        <group.AppField name="userName" validators={rules(userNameError, userNameTaken)}>
          {(field) => (
            <field.TextField
              label={t('username')}
              required
              clean={lettersAndDigits}
              cutHint={(name) => t('Your user name is {name}.', { name })}
              maxLength={12}
              hint={`${t('UserNameCondition')} (${t('For example: {example}', { example: 'namaakun1' })})`}
              icon="player"
              autoComplete="username"
              autoCapitalize="none"
              enterKeyHint="next"
            />
          )}
        </group.AppField>
        <NewPassword
          form={group}
          fields="passwords"
          labels={['password', 'Repeat password']}
          hasNextField
          {...passwordRule(settings.password, t)}
        />
      </>
    )
  }
})
