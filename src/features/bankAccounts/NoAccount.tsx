import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Button } from '@/ui/Button.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'

/** Replaces a form that needs an account of the player if there is none and the site lets the player add none. */
export function NoAccount({ title = 'Your bank account is not registered yet' }: { title?: TextKey }) {
  const t = useTranslate()
  return (
    <MessagePage
      icon="funds"
      title={t(title)}
      actions={<Button onClick={() => openPage('contact')}>{t('MenuContactUs')}</Button>}
    >
      {t('Our customer service helps you with it.')}
    </MessagePage>
  )
}
