import { useState } from 'react'
import { captchaError } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { type Captcha, emptyCaptcha } from '@/ui/CaptchaField.tsx'
import { captchaRule, required, withFieldGroup } from '@/ui/useAppForm.tsx'

export const emptyConsent = { captcha: emptyCaptcha, terms: false }

export const ConsentFields = withFieldGroup({
  defaultValues: emptyConsent,
  props: {} as { withCaptcha: boolean },
  render: function ConsentFields({ group, withCaptcha }) {
    const t = useTranslate()
    const [wrongCaptcha, setWrongCaptcha] = useState<Captcha>()
    const codeError = ({ code, picture }: Captcha): UiText | undefined => {
      if (code.length > 4) return 'ErrorCaptchaLength'
      const isWrong = code === wrongCaptcha?.code && picture === wrongCaptcha.picture
      return captchaError(code) ?? (isWrong ? 'CaptchaValidToast' : undefined)
    }
    return (
      <>
        {withCaptcha && (
          <group.AppField name="captcha" validators={captchaRule(codeError)}>
            {(field) => <field.CaptchaField kind="form" onWrongCode={setWrongCaptcha} />}
          </group.AppField>
        )}
        <group.AppField name="terms" validators={required('TermsConditionsError')}>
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
