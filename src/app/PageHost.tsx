import { Suspense } from 'react'
import { shownPage } from '../core/guard.ts'
import { pageOf } from '../core/pages.ts'
import { useSite } from '../services/configuration.ts'
import { useTranslate } from '../services/language.ts'
import { useNavigation } from '../services/navigation.ts'
import { useSession } from '../services/session.ts'
import { MessagePage } from '../ui/MessagePage.tsx'
import { Spinner } from '../ui/Spinner.tsx'
import { screens } from './screens.ts'

/** Draws the page that the history names, or what the guard puts in its place. */
export function PageHost() {
  const t = useTranslate()
  const { page: wanted, args } = useNavigation()
  const { player, newPassword } = useSession()
  const page = shownPage(wanted, player, useSite(), newPassword)
  const Screen = screens[page]
  if (!Screen) {
    return (
      <MessagePage icon="new" title={t(pageOf(page).title)}>
        {t('This page is on its way. Please come back soon.')}
      </MessagePage>
    )
  }
  return (
    <Suspense fallback={<Spinner />}>
      <Screen key={page} page={page} args={args} />
    </Suspense>
  )
}
