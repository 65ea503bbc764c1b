import { queryOptions, useQuery } from '@tanstack/react-query'
import { Activity, useDeferredValue, useEffect, useLayoutEffect, useState } from 'react'
import { customMenus } from '@/core/customMenus.ts'
import { isForced, shownPage } from '@/core/guard.ts'
import { type ArgsOf, type PageKey, pages } from '@/core/pages.ts'
import HomePage from '@/features/home/HomePage.tsx'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { refreshProfile } from '@/services/profile.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { screenOf, scrollOf, useRenderedRoute } from '@/services/route.ts'
import { useSession, useSignedIn } from '@/services/session.ts'
import { ErrorBoundary } from '@/ui/ErrorBoundary.tsx'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { pauseTapsOnPage } from '@/ui/pauseTaps.ts'
import styles from './PageHost.module.css'
import { screens } from './screens.ts'

/** The site's requirements, such as a new password. Customer service or another phone can settle them while the player waits. */
const requirements = queryOptions({
  queryKey: ['requirements'],
  queryFn: () => Promise.all([refreshProfile(), reloadSite()]).then(() => true),
  // The app has just loaded both.
  initialData: true,
  refetchInterval: 2 * 60_000
})

/** The page of the route, or the one that the guard shows instead. */
export function useShownPage(): PageKey {
  const { page } = useRenderedRoute()
  const { player, mustChangePassword } = useSession()
  return shownPage(page, player, useSiteRecord(), mustChangePassword)
}

/** For screen readers. Pages without a title of their own get their name from the site. */
export function usePageName(): string | undefined {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const { args } = useRenderedRoute()
  const page = useShownPage()
  const { title } = pages[page]
  if (title) return t(title)
  return page === 'customPage' ? customMenus(siteRecord).page?.title : (args as Partial<ArgsOf<'moreGames'>>).name
}

export function PageHost({ name }: { name: string | undefined }) {
  const route = useRenderedRoute()
  const page = useShownPage()
  useQuery({ ...requirements, subscribed: isForced(page) })
  // A forced page stays mounted when the route changes, so that the player's input is not lost.
  const screen = isForced(page) ? page : `${route.depth} ${screenOf(page)}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new page scrolls, not a new panel over it
  useLayoutEffect(() => {
    if (route.direction) pauseTapsOnPage()
    return restoreScroll(scrollOf(route))
  }, [screen])
  // After a sign-in, the focus goes to the page too, not back to the button that opened the panel.
  const signedIn = useSignedIn()
  const [announced, setAnnounced] = useState('')
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => {
    if (!route.direction) return
    // By then, a panel that closes has returned the focus to its button.
    const timer = setTimeout(async () => {
      const { focusPage } = await import('./focusPage.ts')
      if (!focusPage(route)) setAnnounced(screen)
    }, 400)
    return () => clearTimeout(timer)
  }, [screen, signedIn, route.direction])
  const isHome = page === 'home'
  const [wasHome, setWasHome] = useState(isHome)
  if (isHome && !wasHome) setWasHome(true)
  // The browser needs longer to remove the home page than to add most others, so it first paints the next page.
  const isHomeRemoved = useDeferredValue(!isHome)
  // The arguments of the route belong to its page, but TypeScript cannot infer that.
  const content = isHome ? undefined : (screens[page] as LazyComponent<{ page: PageKey; args: object }>)
  return (
    <>
      {wasHome && (
        // The home page stays mounted behind other pages, so that "back" shows it at once.
        <Activity mode={isHome || !isHomeRemoved ? 'visible' : 'hidden'}>
          <div className={styles.page} data-direction={route.direction} aria-hidden={!isHome}>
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
      <p className="visually-hidden" role="status">
        {announced === screen && name}
      </p>
    </>
  )
}

/**
 * Returns to the position at which the player has left the page. While the page loads, its height changes, so this
 * repeats until the height has been the same for 1.5 s, or until the player touches the screen.
 */
function restoreScroll(top: number): (() => void) | undefined {
  window.scrollTo(0, top)
  if (top === 0) return
  let timer: ReturnType<typeof setTimeout> | undefined
  const stop = () => {
    clearTimeout(timer)
    observer.disconnect()
  }
  const observer = new ResizeObserver(() => {
    window.scrollTo(0, top)
    clearTimeout(timer)
    if (window.scrollY >= top - 1) timer = setTimeout(stop, 1500)
  })
  observer.observe(document.body)
  // On a new page, `pauseTapsOnPage` stops the first one for a moment, but not a finger that scrolls.
  for (const type of ['pointerdown', 'touchmove']) window.addEventListener(type, stop, { once: true })
  return stop
}
