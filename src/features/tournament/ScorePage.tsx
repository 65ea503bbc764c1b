import { useEffect, useRef, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { openWebPage, type PageBridge } from '@/services/webPage.ts'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { requestScoreSession } from './api.ts'
import styles from './ScorePage.module.css'

/** The page asks to be let in, and to stay in. Each time it gets a new session. */
const talk: PageBridge = {
  requests: ['TALLYRA_WORLDCUP_TOKEN_REQUIRED', 'TALLYRA_WORLDCUP_REFRESH_TOKEN_REQUEST'],
  respond: async () => {
    const session = await requestScoreSession().catch(() => undefined)
    return session?.token ? { type: 'TALLYRA_WORLDCUP_SESSION_TOKEN', ...session } : undefined
  }
}

/** A page that stands there asks at once. One that may not stand in a frame never does. */
const patience = 6000

/**
 * The scores come from a service of their own, whose page stands in this one. It never reaches the app: it asks for a
 * session by a message, and gets it by another one.
 */
export function ScorePage({ address }: { address: string }) {
  const t = useTranslate()
  const frame = useRef<HTMLIFrameElement>(null)
  const { origin } = new URL(address)
  // A page of the app's own origin could reach into the app.
  const [state, setState] = useState<'loading' | 'shown' | 'refused'>(
    origin === location.origin ? 'refused' : 'loading'
  )

  useEffect(() => {
    const listen = async ({ source, origin: sender, data }: MessageEvent) => {
      const page = frame.current?.contentWindow
      if (!page || source !== page || sender !== origin || !talk.requests.includes(data?.type)) return
      setState('shown')
      const answer = await talk.respond()
      if (answer) page.postMessage(answer, origin)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [origin])

  const giveUp = () => setState((state) => (state === 'loading' ? 'refused' : state))
  const open = () => openWebPage({ content: address, title: t('Scores'), bridge: talk })
  return (
    <section className={styles.scores}>
      <SectionTitle action={{ label: t('Open as a page'), onClick: open }}>{t('Scores')}</SectionTitle>
      {state === 'refused' && <p className={styles.refused}>{t('The scores cannot be shown here.')}</p>}
      {origin !== location.origin && (
        <iframe
          ref={frame}
          className={styles.page}
          src={address}
          title={t('Scores')}
          sandbox="allow-scripts allow-same-origin allow-forms"
          loading="lazy"
          hidden={state === 'refused'}
          onLoad={() => setTimeout(giveUp, patience)}
        />
      )}
    </section>
  )
}
