import { Activity, useEffect, useLayoutEffect, useState } from 'react'
import { customMenus } from '@/core/customMenus.ts'
import { isForced, shownPage } from '@/core/guard.ts'
import { type ArgsOf, type PageKey, pages } from '@/core/pages.ts'
import HomePage from '@/features/home/HomePage.tsx'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { screenOf, scrollOf, useRenderedRoute } from '@/services/route.ts'
import { useSession, useSignedIn } from '@/services/session.ts'
import { ErrorBoundary } from '@/ui/ErrorBoundary.tsx'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import styles from './PageHost.module.css'
import { screens } from './screens.ts'

/** The page that the history names, or what the guard puts in its place. */
export function useShownPage(): PageKey {
  const { page } = useRenderedRoute()
  const { player, mustChangePassword } = useSession()
  return shownPage(page, player, useSite(), mustChangePassword)
}

/** What the page is called, for those who hear the app. Two are named by the site. */
export function usePageName(): string | undefined {
  const t = useTranslate()
  const site = useSite()
  const { args } = useRenderedRoute()
  const page = useShownPage()
  const { title } = pages[page]
  if (title) return t(title)
  return page === 'customPage' ? customMenus(site).page?.title : (args as Partial<ArgsOf<'moreGames'>>).name
}

export function PageHost() {
  const route = useRenderedRoute()
  const page = useShownPage()
  // A forced page shows wherever the player goes, and keeps what is typed in it.
  const screen = isForced(page) ? page : `${route.depth} ${screenOf(page)}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page scrolls, not another panel over it
  useLayoutEffect(() => scrollTo(scrollOf(route)), [screen])
  // Also who has just signed in goes on in the page, not at the button that opened the panel.
  const signedIn = useSignedIn()
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => (route.direction ? standInPage() : undefined), [screen, signedIn, route.direction])
  const atHome = page === 'home'
  const [homeSeen, setHomeSeen] = useState(atHome)
  if (atHome && !homeSeen) setHomeSeen(true)
  // The route holds the arguments that `openPage` took for its page; the compiler cannot follow that.
  const content = atHome ? undefined : (screens[page] as LazyComponent<{ page: PageKey; args: object }>)
  return (
    <>
      {homeSeen && (
        // It waits behind other pages, so that the way there and back is short.
        <Activity mode={atHome ? 'visible' : 'hidden'}>
          <div className={styles.page} data-direction={route.direction}>
            <ErrorBoundary>
              <HomePage />
            </ErrorBoundary>
          </div>
        </Activity>
      )}
      {content && (
        <div key={screen} className={styles.page} data-direction={route.direction}>
          <ErrorBoundary>
            <Lazy component={content} props={{ page, args: route.args }} />
          </ErrorBoundary>
        </div>
      )}
    </>
  )
}

/** Who hears the app learns of the page that has come, and goes on from its start, not from the button that led there. */
function standInPage(): () => void {
  const arrival = setTimeout(() => {
    const main = document.querySelector('main')
    const isBusy = document.activeElement?.closest('main, [role$=dialog]')
    if (!isBusy) main?.focus({ preventScroll: true })
  }, 400)
  return () => clearTimeout(arrival)
}

/** Goes to where the page was left. What it shows may still be growing, so this holds until it has come to rest. */
function scrollTo(top: number): (() => void) | undefined {
  window.scrollTo(0, top)
  if (top === 0) return
  let rest: ReturnType<typeof setTimeout> | undefined
  const stop = () => {
    clearTimeout(rest)
    page.disconnect()
    window.removeEventListener('pointerdown', stop)
  }
  const page = new ResizeObserver(() => {
    window.scrollTo(0, top)
    clearTimeout(rest)
    if (window.scrollY >= top - 1) rest = setTimeout(stop, 1500)
  })
  page.observe(document.body)
  window.addEventListener('pointerdown', stop)
  return stop
}
