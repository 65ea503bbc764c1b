import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import { useAction } from './useAction.ts'

interface Props {
  /** Throws if the site has sent no new code. */
  onResend: () => Promise<void>
}

const waitTime = 60_000

export function ResendButton({ onResend }: Props) {
  const t = useTranslate()
  const [left, setLeft] = useState(waitTime)
  const waiting = left > 0
  const { run, busy } = useAction(async () => {
    await onResend()
    setLeft(waitTime)
  })
  useEffect(() => {
    if (!waiting) return
    let last = Date.now()
    const timer = setInterval(() => {
      const now = Date.now()
      // The timer stops while the player reads the message in another app, and the clock can be set back meanwhile.
      const passed = Math.max(1000, now - last)
      last = now
      setLeft((left) => left - passed)
    }, 1000)
    return () => clearInterval(timer)
  }, [waiting])
  return (
    <Button variant="secondary" disabled={waiting} busy={busy} onClick={() => void run()}>
      {waiting ? `${t('Please wait')} ${Math.ceil(left / 1000)}s` : t('Resend OTP')}
    </Button>
  )
}
