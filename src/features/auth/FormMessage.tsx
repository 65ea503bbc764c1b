import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import { isHandled, useAction } from '@/ui/useAction.ts'
import styles from './FormMessage.module.css'

/**
 * `useAction` for the forms of the account panel: an error shows in the form. If the player has closed the panel meanwhile,
 * it shows in a dialog.
 */
export function useFormAction<Input extends unknown[], Output>(
  act: (...input: Input) => Promise<Output>,
  then?: (output: Output) => unknown
) {
  const t = useTranslate()
  const [errors, setErrors] = useState<UiText[]>([])
  const mounted = useRef(false)
  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])
  const { run, busy } = useAction(
    async (...input: Input) => {
      setErrors([])
      try {
        return { output: await act(...input) }
      } catch (failure) {
        if (isHandled(failure) || !mounted.current) throw failure
        // The site may count wrong passwords and codes. A fast error must not free the button for the second half of a double
        // tap.
        pauseTaps()
        setErrors(failure instanceof SiteError ? [failure.text, ...failure.details] : ['Something went wrong!'])
        return undefined
      }
    },
    (result) => result && then?.(result.output)
  )
  return {
    send: run,
    busy,
    error: errors.length > 0 && errors.map((text) => <span key={t(text)}>{t(text)}</span>),
    setError: (text: UiText) => setErrors([text]),
    clearError: () => setErrors([])
  }
}

export const FormMessage = ({ tone, children }: { tone?: 'error'; children: ReactNode }) =>
  children ? (
    <p className={styles.message} data-tone={tone} role={tone === 'error' ? 'alert' : 'status'}>
      {children}
    </p>
  ) : null
