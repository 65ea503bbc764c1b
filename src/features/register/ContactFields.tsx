import { useStore } from '@tanstack/react-form'
import { emailError, nationalNumber, phoneError } from '@/core/fieldRules.ts'
import { emailTaken, mobileTaken } from '@/features/auth/credentials.ts'
import { useFamily, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { defaultDiallingCode } from '@/ui/PhoneField.tsx'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'
import { messengerTaken, type RegisterSettings, type Registration } from './api.ts'
import { messengerError } from './detailRules.ts'

export const newContact = ({ channels, countries }: RegisterSettings) => ({
  email: '',
  subscribe: false,
  channel: channels[0]?.name ?? '',
  diallingCode: countries.find(({ code }) => code === 'ID')?.phone || defaultDiallingCode,
  phone: '',
  messenger: ''
})

type Contact = ReturnType<typeof newContact>

/** If the form shows both fields, the player has to fill in only one of them. */
function shownFields({ channels }: RegisterSettings, channel: string, all = false) {
  const kinds = channels.filter(({ name }) => all || name === channel).map(({ kind }) => kind)
  return { phone: kinds.length === 0 || kinds.includes('phone'), messenger: kinds.includes('messenger') }
}

/** The site takes one contact: the phone number or, without one, the messenger. */
export function chosenContact(
  settings: RegisterSettings,
  { channel, phone, diallingCode, messenger }: Contact,
  all?: boolean
): Pick<Registration, 'phone' | 'messenger'> {
  const shown = shownFields(settings, channel, all)
  if (shown.phone && (phone !== '' || !shown.messenger)) return { phone: { diallingCode, number: phone } }
  const name = settings.channels.find(({ kind }) => kind === 'messenger')?.name ?? ''
  return { messenger: { id: messenger, name } }
}

export const ContactFields = withFieldGroup({
  defaultValues: {} as Contact,
  props: {} as { settings: RegisterSettings },
  render: function ContactFields({ group, settings }) {
    const t = useTranslate()
    const { allContactFields } = useFamily()
    const offersEmails = useSiteRecord().settings?.is_email_subscription
    const { channel, diallingCode } = useStore(group.store, ({ values }) => values)
    const shown = shownFields(settings, channel, allContactFields)
    const both = shown.phone && shown.messenger
    return (
      <>
        {settings.showEmail && (
          <div>
            <group.AppField name="email" validators={rules((text) => emailError(text.trim()), emailTaken)}>
              {(field) => (
                <field.TextField
                  label={t('EmailAddress')}
                  required
                  hint={t('emailCondition')}
                  icon="mail"
                  type="email"
                  autoComplete="email"
                  enterKeyHint="next"
                />
              )}
            </group.AppField>
            {offersEmails && (
              <group.AppField name="subscribe">
                {(field) => <field.CheckboxField label={t('EmailSubscription')} />}
              </group.AppField>
            )}
          </div>
        )}
        {settings.channels.length > 1 && !allContactFields && (
          <group.AppField name="channel">
            {(field) => (
              <field.RadioField
                label={t('How can we reach you?')}
                options={settings.channels.map(({ name }) => ({ value: name, label: t({ literal: name }) }))}
              />
            )}
          </group.AppField>
        )}
        {shown.phone && (
          <group.AppField
            name="phone"
            validators={{
              ...rules(
                (text) => (both && text === '' && group.state.values.messenger !== '' ? undefined : phoneError(text)),
                async (text) => (text === '' ? undefined : mobileTaken(nationalNumber(text, diallingCode)))
              ),
              onChangeListenTo: ['messenger']
            }}
          >
            {(field) => (
              <field.PhoneField
                label={t('Cellphone')}
                required={!both}
                hint={t('country_code_hint')}
                countries={settings.countries}
                diallingCode={diallingCode}
                onDiallingCode={(code) => group.setFieldValue('diallingCode', code)}
                maxLength={30}
                enterKeyHint="next"
              />
            )}
          </group.AppField>
        )}
        {shown.messenger && (
          <group.AppField
            name="messenger"
            validators={rules(
              (text) => (both && text === '' ? undefined : messengerError(text.trim())),
              async (text) => (text === '' ? undefined : messengerTaken(text))
            )}
          >
            {(field) => (
              <field.TextField
                label={t('social_contact_id')}
                required={!both}
                hint={t(both ? 'Either the phone number or this is enough.' : 'For example: {example}', {
                  example: '@namaakun1'
                })}
                icon="telegram"
                maxLength={60}
                autoComplete="off"
                autoCapitalize="none"
                enterKeyHint="next"
              />
            )}
          </group.AppField>
        )}
      </>
    )
  }
})
