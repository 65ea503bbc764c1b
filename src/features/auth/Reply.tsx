import { type ReactNode, useState } from 'react'
import type { StatusReply } from '@/core/envelope.ts'
import { useTranslate } from '@/services/language.ts'
import { SiteError } from '@/services/site.ts'
import { useAction } from '@/ui/useAction.ts'
import styles from './Reply.module.css'

/** Sends a step of the sign-in. What stands in its way is told in the form, not in a dialog over it. */
export function useReply(ask: () => Promise<StatusReply>, onAccepted: (reply: StatusReply) => Promise<void> | void) {
  const t = useTranslate()
  const [refusal, setRefusal] = useState<string>()
  const { run, busy } = useAction(async () => {
    setRefusal(undefined)
    try {
      const reply = await ask()
      if (reply.ok) await onAccepted(reply)
      else setRefusal(reply.message)
    } catch (failure) {
      setRefusal(failure instanceof SiteError ? failure.message : '')
    }
  })
  return {
    send: run,
    busy,
    refusal: refusal === undefined ? undefined : t(refusal),
    forget: () => setRefusal(undefined)
  }
}

/** What the site says to a form, good or bad. */
export const Reply = ({ bad = false, children }: { bad?: boolean; children: ReactNode }) =>
  children ? (
    <p className={styles.reply} data-bad={bad || undefined} role={bad ? 'alert' : 'status'}>
      {children}
    </p>
  ) : null
