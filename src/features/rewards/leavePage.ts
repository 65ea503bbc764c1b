import { closeOverlay, goBack, type Route, useRoute } from '@/services/route.ts'

/**
 * Goes back from a page, unless the player has left it already. If the page has been opened again meanwhile, it closes too:
 * its button would repeat the change. `showSuccess` runs after the navigation, which would close a dialog that is open.
 */
export function leavePage({ page, args }: Route, showSuccess: () => void): void {
  const now = useRoute.getState()
  const isOpen = now.page === page && JSON.stringify(now.args) === JSON.stringify(args)
  if (!isOpen || now.overlay === 'webPage') {
    showSuccess()
    return
  }
  closeOverlay(() => {
    const stop = useRoute.subscribe(() => {
      stop()
      showSuccess()
    })
    goBack()
  })
}
