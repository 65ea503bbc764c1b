import { shownPage } from '../core/guard.ts'
import { pageOf } from '../core/pages.ts'
import { useSite } from '../services/configuration.ts'
import { useTranslate } from '../services/language.ts'
import { useNavigation } from '../services/navigation.ts'
import { useSession } from '../services/session.ts'
import { MessagePage } from '../ui/MessagePage.tsx'
import { Piece } from '../ui/Piece.tsx'
import { screens } from './screens.ts'

/** Draws the page that the history names, or what the guard puts in its place. */
export function PageHost() {
  const t = useTranslate()
  const { page: wanted, args } = useNavigation()
  const { player, newPassword } = useSession()
  const page = shownPage(wanted, player, useSite(), newPassword)
  const screen = screens[page]
  if (!screen) {
    return (
      <MessagePage icon="new" title={t(pageOf(page).title)}>
        {t('This page is on its way. Please come back soon.')}
      </MessagePage>
    )
  }
  return <Piece key={page} of={screen} props={{ page, args }} />
}
