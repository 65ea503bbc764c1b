import { goBack, type Route, useRoute } from '@/services/route.ts'

/**
 * Goes back from a page, unless the player has left it already. `then` runs after the navigation, which would close a
 * dialog that is already open.
 */
export function leavePage(page: Route, then: () => void): void {
  if (useRoute.getState() !== page) return
  const stop = useRoute.subscribe(() => {
    stop()
    then()
  })
  goBack()
}
