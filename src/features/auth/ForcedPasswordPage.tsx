import { passwordError, siteRegex } from '@/core/fieldRules.ts'
import type { PageKey } from '@/core/pages.ts'
import type { TextKey } from '@/locales/keys.ts'
import { showAlert } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { FormPage } from '@/ui/FormPage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { removeTicks, useAppForm } from '@/ui/useAppForm.tsx'
import { renewPassword } from './credentials.ts'
import { configuredPasswordRule, emptyPasswords, NewPassword } from './NewPassword.tsx'

/**
 * Blocks the app until the player has a new password. "choosePassword" is required by one sign-in: the app only warns, and
 * the site decides which passwords it accepts. "renewPassword" is required of all players, and the site sends its rule.
 */
export default function ForcedPasswordPage({ page }: { page: PageKey }) {
  const player = usePlayer()
  const siteWide = page === 'renewPassword'
  const pattern = siteRegex(player?.passwordPattern ?? '')
  const siteRule = (password: string): TextKey | undefined => {
    if (password === '' || !pattern) return passwordError(password, true)
    return pattern.test(password) ? undefined : 'InvalidFormat'
  }
  const form = useAppForm({ defaultValues: { new: emptyPasswords }, onSubmit: ({ value }) => run(value.new) })
  const { run, busy } = useAction(async (passwords: typeof emptyPasswords) => {
    const message = await renewPassword(passwords, siteWide).catch((failure) => {
      removeTicks(form, 'new.password', 'new.repeated')
      throw failure
    })
    void showAlert({
      tone: 'success',
      body: message && !siteWide ? { literal: message } : 'Your password has been changed.'
    })
  })
  return (
    <FormPage
      icon="lock"
      title={siteWide ? 'update_Password' : 'resetPasswordTitle'}
      text={siteWide ? 'password_change_condition' : 'resetPasswordDesc'}
      hints={
        siteWide
          ? pattern
            ? ['password_condition_1', 'password_condition_2', 'password_condition_3']
            : ['passwordCondition']
          : ['resetPasswordHint1', 'resetPasswordHint2', 'resetPasswordHint3']
      }
      busy={busy}
      onSubmit={() => void form.handleSubmit()}
    >
      {siteWide ? (
        <NewPassword form={form} fields="new" rule={siteRule} />
      ) : (
        <NewPassword form={form} fields="new" {...configuredPasswordRule()} advisory />
      )}
    </FormPage>
  )
}
