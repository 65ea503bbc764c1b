import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { loadRemainingTexts } from '@/services/language.ts'
import { ErrorState } from './ErrorState.tsx'
import { LoadingState } from './LoadingState.tsx'

/** A component with code of its own: `() => import('./Thing.tsx')`. */
export type LazyComponent<Props> = () => Promise<{ default: ComponentType<Props> }>

const loaded = new Map<unknown, unknown>()

/** Fetches a piece before it is drawn. */
export async function preload<Props>(component: LazyComponent<Props>): Promise<ComponentType<Props>> {
  const [{ default: Part }] = await Promise.all([component(), loadRemainingTexts()])
  loaded.set(component, Part)
  return Part
}

interface Props<Own> {
  component: LazyComponent<Own>
  props: Own
  /** Stands there while the code is on its way. */
  placeholder?: ReactNode
}

/**
 * Draws a component that is loaded when it is first needed. React's `lazy` would hold it back for 300 ms after any
 * placeholder; this one is there as soon as its code is.
 */
export function Lazy<Own extends object>({ component, props, placeholder = <LoadingState /> }: Props<Own>) {
  const [state, setState] = useState<{ Part?: ComponentType<Own>; failed?: boolean }>(() => ({
    Part: loaded.get(component) as ComponentType<Own> | undefined
  }))
  const { Part, failed } = state
  const missing = !Part && !failed
  useEffect(() => {
    if (!missing) return
    preload(component).then(
      (Part) => setState({ Part }),
      () => setState({ failed: true })
    )
  }, [missing, component])
  if (Part) return <Part {...props} />
  return failed ? <ErrorState onRetry={() => setState({})} /> : placeholder
}
