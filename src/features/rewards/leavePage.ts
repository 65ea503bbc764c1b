import { goBack, useRoute } from '@/services/route.ts'

/** Goes back a page. What opens then stands over that one: a move would close it. */
export function leavePage(then: () => void): void {
  const stop = useRoute.subscribe(() => {
    stop()
    then()
  })
  goBack()
}
