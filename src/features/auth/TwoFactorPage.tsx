import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showAlert, showToast } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { Form } from '@/ui/Form.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { useAction } from '@/ui/useAction.ts'
import { switchTwoFactor, type TwoFactor, twoFactor } from './api.ts'
import styles from './TwoFactorPage.module.css'
import { TwoFactorSetUp } from './TwoFactorSetUp.tsx'

/** Turns the codes of an authenticator app on or off. Both need a valid code. */
export default function TwoFactorPage() {
  const query = useQuery(twoFactor)
  return (
    <Page colours="member" className={styles.page}>
      <QueryContent query={query}>{(state) => <Content key={String(state.enabled)} state={state} />}</QueryContent>
    </Page>
  )
}

function Content({ state }: { state: TwoFactor }) {
  const t = useTranslate()
  const [code, setCode] = useState('')
  const [confirmed, setConfirmed] = useState(false)
  const { run, busy } = useAction(async () => {
    const message = await switchTwoFactor(!state.enabled, code).finally(() => setCode(''))
    void showAlert({ tone: 'success', body: message ? { literal: message } : 'Your changes are saved.' })
  })
  const submit = () => {
    if (!state.enabled && !confirmed) showToast('Please checkout above box if you want to proceed.')
    else if (code.length < 6) showToast('Please enter all six digits')
    else void run()
  }
  return (
    <>
      {state.enabled ? (
        <>
          <h1>{t('two_factor')}</h1>
          <p>
            {t(
              'install_the_google_authenticator_or_a_similar_application_activate_2fa_to_protect_your_account_and_data_app'
            )}
          </p>
        </>
      ) : (
        <TwoFactorSetUp state={state} confirmed={confirmed} onConfirmed={setConfirmed} />
      )}
      <Form onSubmit={submit}>
        {(state.enabled || confirmed) && (
          <CodeBoxes label={t('verification_code')} length={6} value={code} onChange={setCode} disabled={busy} />
        )}
        <Button type="submit" busy={busy}>
          {t(state.enabled ? 'disable' : 'continue')}
        </Button>
      </Form>
    </>
  )
}
