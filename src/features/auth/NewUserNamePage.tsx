import { useForm } from '@tanstack/react-form'
import { userNameError } from '@/core/accountRules.ts'
import { isMadeUpName } from '@/core/player.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/notices.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { dropDemands } from '@/services/reloadSite.ts'
import { changeProfile, usePlayer } from '@/services/session.ts'
import { Field } from '@/ui/Field.tsx'
import { FormPage } from '@/ui/FormPage.tsx'
import { rules, tie } from '@/ui/formField.ts'
import { useAction } from '@/ui/useAction.ts'
import { changeUserName, userNameTaken } from './newDetails.ts'

/** The site has made up the player's name; here the player chooses one. */
export default function NewUserNamePage() {
  const t = useTranslate()
  const agentId = usePlayer()?.agentId ?? ''
  const form = useForm({
    defaultValues: { userName: '' },
    canSubmitWhenInvalid: true,
    onSubmit: async ({ value: { userName } }) => {
      const { ok, message } = await changeUserName(userName)
      if (!ok) return void (await showAlert({ tone: 'warning', body: message }))
      changeProfile({ User: { user_name: userName } })
      dropDemands('force_reset_username')
      void refreshProfile()
      void showAlert({ tone: 'success', body: message || 'Your user name has been changed.' })
    }
  })
  const { run, busy } = useAction(() => form.handleSubmit())
  return (
    <FormPage
      icon="player"
      title="resetUserNameTitle"
      text="resetUserNameDesc"
      hints={['resetUserNameHint1', 'resetUserNameHint2']}
      busy={busy}
      onSubmit={() => void run()}
    >
      <form.Field
        name="userName"
        validators={rules(
          // Another name of the made-up kind would only lead back here.
          (name) => userNameError(name) ?? (isMadeUpName(name, agentId) ? 'UserNameValidationError2' : undefined),
          userNameTaken
        )}
      >
        {(field) => (
          <Field
            {...tie(field, t)}
            label={t('username')}
            onChange={(text) => field.handleChange(text.replace(/[^a-zA-Z0-9]/g, ''))}
            icon="player"
            maxLength={24}
            autoComplete="username"
            autoCapitalize="none"
            enterKeyHint="done"
          />
        )}
      </form.Field>
    </FormPage>
  )
}
