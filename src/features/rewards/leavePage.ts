import { goBack, type Route, useRoute } from '@/services/route.ts'

/**
 * Goes back from a page, unless the player has left it already. `then` opens a dialog or toast on the page below. It runs
 * after the navigation, which closes open dialogs.
 */
export function leavePage(page: Route, then: () => void): void {
  if (useRoute.getState() !== page) return
  const stop = useRoute.subscribe(() => {
    stop()
    then()
  })
  goBack()
}
