import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { HandledError, SiteError } from '@/services/site.ts'
import { useAction } from '@/ui/useAction.ts'
import styles from './FormMessage.module.css'

/**
 * `useAction` for the forms of the account panel: what stands in the way is told in the form, not in a dialog over it.
 * Whoever has closed the panel meanwhile hears of it all the same.
 */
export function useFormAction<Output>(ask: () => Promise<Output>, then?: (output: Output) => unknown) {
  const t = useTranslate()
  const [errors, setErrors] = useState<UiText[]>([])
  const shown = useRef(false)
  useEffect(() => {
    shown.current = true
    return () => {
      shown.current = false
    }
  }, [])
  const { run, busy } = useAction(
    async () => {
      setErrors([])
      try {
        return { output: await ask() }
      } catch (failure) {
        if (failure instanceof HandledError || !shown.current) throw failure
        setErrors(
          failure instanceof SiteError
            ? [failure.text, ...failure.details.map((site) => ({ site }))]
            : ['Something went wrong!']
        )
        return undefined
      }
    },
    (reply) => reply && then?.(reply.output)
  )
  return {
    send: run,
    busy,
    error: errors.length > 0 && errors.map((text) => <span key={t(text)}>{t(text)}</span>),
    setError: (text: UiText) => setErrors([text]),
    clearError: () => setErrors([])
  }
}

/** What the site says to a form, good or bad. */
export const FormMessage = ({ tone, children }: { tone?: 'error'; children: ReactNode }) =>
  children ? (
    <p className={styles.reply} data-tone={tone} role={tone === 'error' ? 'alert' : 'status'}>
      {children}
    </p>
  ) : null
