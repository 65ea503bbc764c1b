import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import { useAction } from './useAction.ts'

interface Props {
  /** Throws if the site has sent no new code. */
  onResend: () => Promise<void>
}

const waitSeconds = 60

export function ResendButton({ onResend }: Props) {
  const t = useTranslate()
  const [sentAt, setSentAt] = useState(() => Date.now())
  const [now, setNow] = useState(sentAt)
  const seconds = Math.max(0, waitSeconds - Math.floor((now - sentAt) / 1000))
  const waiting = seconds > 0
  const { run, busy } = useAction(async () => {
    await onResend()
    setSentAt(Date.now())
    setNow(Date.now())
  })
  useEffect(() => {
    if (!waiting) return
    // Read the clock instead of counting: the timer stops while the player reads the message in another app.
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [waiting])
  return (
    <Button variant="secondary" disabled={waiting} busy={busy} onClick={() => void run()}>
      {waiting ? `${t('Please wait')} ${seconds}s` : t('Resend OTP')}
    </Button>
  )
}
