import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { brand } from '@/core/brand.ts'
import { passwordError } from '@/core/fieldRules.ts'
import { text } from '@/core/read.ts'
import { emptyPasswords, NewPassword } from '@/features/auth/NewPassword.tsx'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Form } from '@/ui/Form.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Steps } from '@/ui/Steps.tsx'
import { useAction } from '@/ui/useAction.ts'
import { useAppForm } from '@/ui/useAppForm.tsx'
import { download, pokerUserName, setPokerPassword } from './api.ts'
import { Criteria } from './Criteria.tsx'
import styles from './clients.module.css'

/** The download of the poker app, with the user name and a new password for it. */
export default function PokerClientPage() {
  const t = useTranslate()
  const query = useQuery(pokerUserName)
  const { error } = query
  useEffect(() => {
    // If the site gives a reason why there is no poker account, the player cannot use this page.
    if (error instanceof SiteError && error.isFromSite)
      void showAlert({ tone: 'warning', body: error.text }).then((confirmed) => confirmed && openPage('home'))
  }, [error])
  return (
    <Page title={t('How to play idn poker download version')} colours="pokerClient" className={styles.page}>
      <QueryContent query={query}>
        {(name) => (
          <Steps>
            {brand.pokerClient && (
              <li className="card">
                <p>{t('Start download the apps from download button below.')}</p>
                <Button onClick={() => void download(brand.pokerClient)}>
                  <Icon name="save" />
                  Android
                </Button>
              </li>
            )}
            <li className="card">
              <p>{t('Launch the apps in your mobile and login with the ID and password from below.')}</p>
              <PasswordForm name={name} />
            </li>
          </Steps>
        )}
      </QueryContent>
    </Page>
  )
}

function PasswordForm({ name }: { name: string }) {
  const t = useTranslate()
  const form = useAppForm({ defaultValues: { new: emptyPasswords }, onSubmit: ({ value }) => run(value.new) })
  const { run, busy } = useAction(
    async (passwords: typeof emptyPasswords) => {
      const message = await setPokerPassword(name, passwords).catch((failure: SiteError) => {
        // An error in `message` concerns the account. Other errors concern only the password, which the player can correct.
        if (text(failure.response?.message) !== '') form.reset()
        throw failure
      })
      void showAlert({ tone: 'success', body: message ? { literal: message } : 'Your password has been changed.' })
    },
    undefined,
    { tone: 'warning' }
  )
  return (
    <Form className={styles.form} onSubmit={() => void form.handleSubmit()}>
      <DetailList>
        <Detail label={t('UserNameProfile')} copy={name}>
          {name}
        </Detail>
      </DetailList>
      <NewPassword
        form={form}
        fields="new"
        rule={(password) => passwordError(password, true) && 'Please enter valid password'}
      />
      <Criteria items={['Minimum 8 and Maximum 15 characters', 'Letters, digits and symbols']} />
      <Button type="submit" busy={busy} disabled={name === ''}>
        {t('Submit')}
      </Button>
    </Form>
  )
}
