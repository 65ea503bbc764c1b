import { type Route, useRoute } from '@/services/route.ts'
import { focusPageAfterDialog, lastControlIn } from '@/ui/keepFocus.ts'

/** Finds a control again after its page has rendered anew: by its text, and its index among those with the same text. */
interface Used {
  text: string | null
  index: number
}

/** The control that was used last on each page in the history, by the depth of the page. */
const used: (Used | undefined)[] = []

const findPage = () => document.querySelector('main') as HTMLElement

const controlsWith = (text: string | null) =>
  [...findPage().querySelectorAll<HTMLElement>('button, a')].filter(({ textContent }) => textContent === text)

// The new page renders later, so the control is still there.
useRoute.subscribe((now, before) => {
  if (now.depth <= before.depth) return
  const control = lastControlIn(findPage())
  const text = control?.textContent ?? null
  used[before.depth] = control && { text, index: controlsWith(text).indexOf(control) }
})

/**
 * Moves the focus to the new page, so that screen readers announce it and continue from its start. After "back", they continue
 * at the control that was used last. Returns false if the page gets no focus, and so has to be announced in another way.
 */
export function focusPage({ direction, depth }: Route): boolean {
  const page = findPage()
  const before = document.activeElement
  // The dialog can also belong to a control of the new page, which then gets the focus back.
  if (before?.closest('[role$=dialog]') && !lastControlIn(page)?.isConnected) focusPageAfterDialog()
  if (before !== page && before?.closest('main, [role$=dialog]')) return true
  const last = direction === 'back' ? used[depth] : undefined
  if (last) controlsWith(last.text)[last.index]?.focus({ preventScroll: true })
  if (document.activeElement === before) page.focus({ preventScroll: true })
  return document.activeElement === page && before !== page
}
