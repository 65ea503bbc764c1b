import { Activity, useEffect, useLayoutEffect, useState } from 'react'
import { shownPage } from '@/core/guard.ts'
import type { PageKey } from '@/core/pages.ts'
import HomePage from '@/features/home/HomePage.tsx'
import { useSite } from '@/services/configuration.ts'
import { screenOf, scrollOf, usePlace } from '@/services/navigation.ts'
import { useSession, useSignedIn } from '@/services/session.ts'
import { Boundary } from '@/ui/Boundary.tsx'
import { Piece } from '@/ui/Piece.tsx'
import styles from './PageHost.module.css'
import { screens } from './screens.ts'

const comingSoon = () => import('./ComingSoonPage.tsx')

/** The page that the history names, or what the guard puts in its place. */
export function useShownPage(): PageKey {
  const { page } = usePlace()
  const { player, newPassword } = useSession()
  return shownPage(page, player, useSite(), newPassword)
}

export function PageHost() {
  const place = usePlace()
  const page = useShownPage()
  const visit = `${place.depth} ${screenOf(page)}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page scrolls, not another panel over it
  useLayoutEffect(() => scrollTo(scrollOf(place)), [visit])
  // Also who has just signed in goes on in the page, not at the button that opened the panel.
  const signedIn = useSignedIn()
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => (place.way ? standInPage() : undefined), [visit, signedIn, place.way])
  const atHome = page === 'Home'
  const [homeSeen, setHomeSeen] = useState(atHome)
  if (atHome && !homeSeen) setHomeSeen(true)
  return (
    <>
      {homeSeen && (
        // It waits behind other pages, so that the way there and back is short.
        <Activity mode={atHome ? 'visible' : 'hidden'}>
          <div className={styles.page} data-way={place.way}>
            <Boundary>
              <HomePage />
            </Boundary>
          </div>
        </Activity>
      )}
      {!atHome && (
        <div key={visit} className={styles.page} data-way={place.way}>
          <Boundary>
            <Piece of={screens[page] ?? comingSoon} props={{ page, args: place.args }} />
          </Boundary>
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
