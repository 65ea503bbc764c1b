import { useState } from 'react'
import { captchaError } from '@/core/accountRules.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'

export const emptyConsent = { captcha: '', terms: false }

/** What stands at the end of the form, whatever it has asked for. */
export const ConsentFields = withFieldGroup({
  defaultValues: emptyConsent,
  props: {} as { withCaptcha: boolean },
  render: function ConsentFields({ group, withCaptcha }) {
    const t = useTranslate()
    const [refused, setRefused] = useState<string>()
    const captchaRule = (code: string) => captchaError(code) ?? (code === refused ? 'CaptchaValidToast' : undefined)
    return (
      <>
        {withCaptcha && (
          <group.AppField name="captcha" validators={rules(captchaRule)}>
            {(field) => <field.CaptchaField kind="form" onRefuse={setRefused} />}
          </group.AppField>
        )}
        <group.AppField
          name="terms"
          validators={{ onChange: ({ value }) => (value ? undefined : { text: 'TermsConditionsError' }) }}
        >
          {(field) => (
            <field.CheckboxField
              label={
                <>
                  {t('TermsConditions1')} <strong>{t('TermsConditions2')}</strong> {t('TermsConditions3')}
                </>
              }
            />
          )}
        </group.AppField>
      </>
    )
  }
})
