import { lettersAndDigits, userNameError } from '@/core/fieldRules.ts'
import { isGeneratedName } from '@/core/player.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { FormPage } from '@/ui/FormPage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, useAppForm } from '@/ui/useAppForm.tsx'
import { changeUserName, userNameTaken } from './credentials.ts'

/** Replaces a user name that the site has generated. */
export default function NewUserNamePage() {
  const t = useTranslate()
  const agentId = usePlayer()?.agentId ?? ''
  const form = useAppForm({
    defaultValues: { userName: '' },
    canSubmitWhenInvalid: true,
    onSubmit: ({ value }) => run(value.userName)
  })
  const { run, busy } = useAction(
    async (userName: string) => {
      const message = await changeUserName(userName)
      void showAlert({ tone: 'success', body: message ? { literal: message } : 'Your user name has been changed.' })
    },
    undefined,
    { tone: 'warning' }
  )
  return (
    <FormPage
      icon="player"
      title="resetUserNameTitle"
      text="resetUserNameDesc"
      hints={['resetUserNameHint1', 'resetUserNameHint2']}
      busy={busy}
      onSubmit={() => void form.handleSubmit()}
    >
      <form.AppField
        name="userName"
        validators={rules(
          // With a name that looks generated, the app would open this page again.
          (name) => userNameError(name) ?? (isGeneratedName(name, agentId) ? 'UserNameValidationError2' : undefined),
          userNameTaken
        )}
      >
        {(field) => (
          <field.TextField
            label={t('username')}
            required
            clean={lettersAndDigits}
            cutHint={(name) => t('Your user name is {name}.', { name })}
            icon="player"
            maxLength={24}
            autoComplete="username"
            autoCapitalize="none"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
    </FormPage>
  )
}
