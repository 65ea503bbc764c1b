import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { loadRemainingTexts } from '@/services/language.ts'
import { ErrorState } from './ErrorState.tsx'
import { LoadingState } from './LoadingState.tsx'

/** Loads a component from a file of its own: `() => import('./Thing.tsx')`. */
export type LazyComponent<Props> = () => Promise<{ default: ComponentType<Props> }>

const loaded = new Map<unknown, unknown>()

/** Loads a component, so that `Lazy` can render it at once. */
export async function preload<Props>(component: LazyComponent<Props>): Promise<ComponentType<Props>> {
  const [{ default: Part }] = await Promise.all([component(), loadRemainingTexts()])
  loaded.set(component, Part)
  return Part
}

interface Props<Own> {
  component: LazyComponent<Own>
  props: Own
  /** Shown while the code loads. */
  placeholder?: ReactNode
}

/**
 * Loads a component when it is first rendered. React's `lazy` would show a placeholder for at least 300 ms, even if the
 * code has loaded sooner.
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
