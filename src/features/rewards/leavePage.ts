import { goBack, type Route, useRoute } from '@/services/route.ts'

/**
 * Goes back from a page on which all is done; who has gone elsewhere meanwhile stays there. What opens then stands over
 * the page below: a move would close it.
 */
export function leavePage(page: Route, then: () => void): void {
  if (useRoute.getState() !== page) return
  const stop = useRoute.subscribe(() => {
    stop()
    then()
  })
  goBack()
}
