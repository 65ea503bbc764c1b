import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { Text } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { SiteError, Told } from '@/services/site.ts'
import { useAction } from '@/ui/useAction.ts'
import styles from './Reply.module.css'

/**
 * `useAction` for the forms of the account panel: what stands in the way is told in the form, not in a dialog over it.
 * Whoever has closed the panel meanwhile hears of it all the same.
 */
export function useReply<Output>(ask: () => Promise<Output>, then?: (output: Output) => unknown) {
  const t = useTranslate()
  const [refusal, setRefusal] = useState<Text[]>([])
  const shown = useRef(false)
  useEffect(() => {
    shown.current = true
    return () => {
      shown.current = false
    }
  }, [])
  const { run, busy } = useAction(
    async () => {
      setRefusal([])
      try {
        return { output: await ask() }
      } catch (failure) {
        if (failure instanceof Told || !shown.current) throw failure
        setRefusal(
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
    refusal: refusal.length > 0 && refusal.map((text) => <span key={t(text)}>{t(text)}</span>),
    refuse: (text: Text) => setRefusal([text]),
    forget: () => setRefusal([])
  }
}

/** What the site says to a form, good or bad. */
export const Reply = ({ bad = false, children }: { bad?: boolean; children: ReactNode }) =>
  children ? (
    <p className={styles.reply} data-bad={bad || undefined} role={bad ? 'alert' : 'status'}>
      {children}
    </p>
  ) : null
