import { type PageKey, pages } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { Scene } from './Scene.tsx'

/** Stands for a page that has no screen yet. */
export default function ComingSoonPage({ page }: { page: PageKey }) {
  const t = useTranslate()
  return (
    <MessagePage picture={<Scene of="soon" />} title={t(pages[page].title ?? 'MenuHome')}>
      {t('This page is on its way. Please come back soon.')}
    </MessagePage>
  )
}
