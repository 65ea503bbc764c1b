import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import { useAction } from './useAction.ts'

interface Props {
  /** Asks for a new code and tells whether one is on its way. */
  onResend: () => Promise<boolean>
}

const wait = 60

/** Sends a one-time code again, a minute after the last one. */
export function ResendButton({ onResend }: Props) {
  const t = useTranslate()
  const [sentAt, setSentAt] = useState(() => Date.now())
  const [now, setNow] = useState(sentAt)
  const left = Math.max(0, wait - Math.floor((now - sentAt) / 1000))
  const waiting = left > 0
  const { run, busy } = useAction(async () => {
    if (!(await onResend())) return
    setSentAt(Date.now())
    setNow(Date.now())
  })
  useEffect(() => {
    if (!waiting) return
    // The clock goes on while the player reads the message in another app.
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [waiting])
  return (
    <Button look="quiet" disabled={waiting} busy={busy} onClick={() => void run()}>
      {waiting ? `${t('Please wait')} ${left}s` : t('Resend OTP')}
    </Button>
  )
}
