import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { copyText } from '@/services/phone/clipboard.ts'
import { openExternal } from '@/services/phone/openExternal.ts'
import { showToast } from '@/services/popups.ts'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { Steps } from '@/ui/Steps.tsx'
import { Chips } from '@/ui/Tabs.tsx'
import type { TwoFactor } from './api.ts'
import styles from './TwoFactorPage.module.css'

/** The two apps that the texts below mention. */
const apps = [
  {
    name: 'Authenticator',
    picture: '/assets/imgs/googleAuth-150x150.webp',
    Android: 'https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2',
    IOS: 'https://apps.apple.com/app/google-authenticator/id388497605'
  },
  {
    name: 'Authy',
    picture: '/assets/imgs/authy-150x150.webp',
    Android: 'https://play.google.com/store/apps/details?id=com.authy.authy',
    IOS: 'https://apps.apple.com/app/twilio-authy/id494168017'
  }
]

interface Props {
  state: TwoFactor
  confirmed: boolean
  onConfirmed: (confirmed: boolean) => void
}

/** The instructions for setting up an authenticator app. */
export function TwoFactorSetUp({ state: { secret, picture }, confirmed, onConfirmed }: Props) {
  const t = useTranslate()
  const [store, setStore] = useState<'Android' | 'IOS'>('Android')
  const copy = async () => {
    if (await copyText(secret)) showToast('Secret Code Copied to clipboard')
  }
  return (
    <>
      <h1>{t('app2fa_activation')}</h1>
      <h2>{t('what_is_2fa_app')}</h2>
      <p>
        {t(
          'app2fa_two_factor_authentication_is_used_to_provide_a_second_pin_when_logging_into_an_account_this_pin_can_only_be_used_once_and_will_only_be_valid_for_a_few_seconds_the_2fa_pin_can_be_obtained_using_applications_such_as_google_authenticator_or_authy_'
        )}
      </p>
      <h2>{t('here_are_the_steps_to_activate_2fa_app')}</h2>
      <Steps>
        <li>
          <p>
            {t(
              'download_the_google_authenticator_or_authy_application_from_the_play_store_or_app_store_here_are_the_download_links_for_those_applications_app'
            )}
          </p>
          <Chips
            label={t('Store')}
            value={store}
            onChange={setStore}
            items={[
              { value: 'Android', label: 'Android' },
              { value: 'IOS', label: 'iOS' }
            ]}
          />
          <div className={styles.apps}>
            {apps.map((app) => (
              <button key={app.name} type="button" className={styles.app} onClick={() => void openExternal(app[store])}>
                <Picture src={app.picture} alt="" />
                {app.name}
              </button>
            ))}
          </div>
        </li>
        <li>
          <p>
            {t(
              'add_the_secret_code_by_scanning_this_qr_barcode_or_by_copying_the_code_below_and_inputting_it_into_the_authenticator_application_app'
            )}
          </p>
          {picture && <img className={styles.qr} src={picture} alt={t('QR Image')} />}
          {secret && (
            <>
              <p>{t('if_your_authenticator_does_not_support_qr_codes_please_enter_the_code_in_the_filed_below_app')}</p>
              <div className={styles.secret}>
                <span>
                  {t('Secret Code:')} <strong>{secret}</strong>
                </span>
                <IconButton icon="copy" label={t('Copy')} onClick={() => void copy()} />
              </div>
            </>
          )}
        </li>
      </Steps>
      <h2>{t('important_information_app')}</h2>
      <p>
        {t(
          'after_activation_make_sure_to_save_the_secret_code_do_not_delete_it_from_the_authenticator_application_and_do_not_share_it_with_anyone_if_it_gets_lost_and_cannot_be_recovered_you_can_contact_customer_service_for_account_verification_app'
        )}
      </p>
      <Checkbox
        checked={confirmed}
        onChange={onConfirmed}
        label={t(
          'check_the_confirmation_box_to_ensure_that_the_steps_above_have_been_completed_then_enter_the_6_digit_pin_from_the_authenticator_application_and_click_continue_to_activate_it_app'
        )}
      />
    </>
  )
}
