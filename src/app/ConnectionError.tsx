import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { Scene } from './Scene.tsx'

export default function ConnectionError({ onRetry }: { onRetry: () => void }) {
  const t = useTranslate()
  return (
    <MessagePage
      picture={<Scene name="offline" />}
      title={t('Connection Error')}
      actions={<Button onClick={onRetry}>{t('Retry')}</Button>}
    >
      {t('Please check your network connectivity and try again')}
    </MessagePage>
  )
}
