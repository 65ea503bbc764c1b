import { useEffect, useRef, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { openWebPage, type PageBridge } from '@/services/webPage.ts'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { requestScoreSession } from './api.ts'
import styles from './ScorePage.module.css'

/** The page requests a session when it opens and when the last one expires. */
const bridge: PageBridge = {
  requests: ['TALLYRA_WORLDCUP_TOKEN_REQUIRED', 'TALLYRA_WORLDCUP_REFRESH_TOKEN_REQUEST'],
  respond: async () => {
    const session = await requestScoreSession().catch(() => undefined)
    return session?.token ? { type: 'TALLYRA_WORLDCUP_SESSION_TOKEN', ...session } : undefined
  }
}

/** How long the page has for its first message, in ms. If it stays silent, it probably does not allow frames. */
const timeout = 6000

/**
 * Shows the scores in a frame with the page of another service. The page has no access to the app: it requests a session by
 * a message and receives it by another one.
 */
export function ScorePage({ address }: { address: string }) {
  const t = useTranslate()
  const frame = useRef<HTMLIFrameElement>(null)
  const { origin } = new URL(address)
  // In a frame, a page of the app's own origin would have access to the app.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(origin === location.origin ? 'failed' : 'loading')

  useEffect(() => {
    const listen = async ({ source, origin: sender, data }: MessageEvent) => {
      const page = frame.current?.contentWindow
      if (!page || source !== page || sender !== origin || !bridge.requests.includes(data?.type)) return
      setState('shown')
      const response = await bridge.respond()
      if (response) page.postMessage(response, origin)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [origin])

  const failIfLoading = () => setState((state) => (state === 'loading' ? 'failed' : state))
  const open = () => openWebPage({ content: address, title: t('Scores'), bridge })
  return (
    <section className={styles.scores}>
      <SectionTitle action={{ label: t('Open as a page'), onClick: open }}>{t('Scores')}</SectionTitle>
      {state === 'failed' && <p className={styles.failed}>{t('The scores cannot be shown here.')}</p>}
      {origin !== location.origin && (
        <iframe
          ref={frame}
          className={styles.page}
          src={address}
          title={t('Scores')}
          sandbox="allow-scripts allow-same-origin allow-forms"
          loading="lazy"
          hidden={state === 'failed'}
          onLoad={() => setTimeout(failIfLoading, timeout)}
        />
      )}
    </section>
  )
}
