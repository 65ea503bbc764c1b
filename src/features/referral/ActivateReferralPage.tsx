import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Loadable } from '@/ui/Loadable.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './ActivateReferralPage.module.css'
import { ActivationForm } from './ActivationForm.tsx'
import { activationForm } from './activation.ts'
import { ReferralLink } from './ReferralLink.tsx'

/** Whoever wants to earn by inviting others asks the site first. */
export default function ActivateReferralPage() {
  const t = useTranslate()
  return (
    <Page title={t('Activation Referral Form')} colours="register">
      <Loadable query={useQuery(activationForm)}>
        {(form) =>
          form.state === 'accepted' ? (
            <ReferralLink />
          ) : form.state === 'pending' ? (
            <MessagePage icon="referral" title={t('Your request is on its way')}>
              {t('referralInprogress')}
            </MessagePage>
          ) : (
            <>
              {form.state === 'refused' && (
                <p className={`plate ${styles.refusal}`} role="status">
                  <strong>{t('referralRejectMsg')}</strong> {form.reason}
                </p>
              )}
              <ActivationForm form={form} />
            </>
          )
        }
      </Loadable>
      <Picture src="/assets/imgs/asf/ASF_mobile.webp" alt="" className={styles.picture} fallback={<span />} />
    </Page>
  )
}
