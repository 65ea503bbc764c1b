import { useQuery } from '@tanstack/react-query'
import { NoAccount } from '@/features/bankAccounts/NoAccount.tsx'
import { useTranslate } from '@/services/language.ts'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import styles from './ActivateReferralPage.module.css'
import { ActivationForm } from './ActivationForm.tsx'
import { activationForm } from './activation.ts'
import { ReferralLink } from './ReferralLink.tsx'

/** Players apply for the referral programme here, and see whether the site has accepted them. */
export default function ActivateReferralPage() {
  const t = useTranslate()
  return (
    <Page title={t('Activation Referral Form')} colours="register">
      <QueryContent query={useQuery(activationForm)}>
        {(form) =>
          form.state === 'accepted' ? (
            <ReferralLink />
          ) : form.state === 'pending' ? (
            <MessagePage icon="referral" title={t('Your request is being processed')}>
              {t('referralInprogress')}
            </MessagePage>
          ) : (
            <>
              {form.state === 'rejected' && (
                <p className={`card ${styles.rejection}`} role="status">
                  <strong>{t('referralRejectMsg')}</strong> {form.reason}
                </p>
              )}
              {form.accounts.length > 0 || form.mayAddAccount ? <ActivationForm form={form} /> : <NoAccount />}
            </>
          )
        }
      </QueryContent>
      <Picture src="/assets/imgs/asf/ASF_mobile.webp" alt="" className={styles.picture} fallback={<span />} />
    </Page>
  )
}
