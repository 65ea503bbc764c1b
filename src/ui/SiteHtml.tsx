import { useEffect, useRef } from 'react'
import { siteAddress } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { followLink } from '@/services/links.ts'
import styles from './SiteHtml.module.css'

interface Props {
  html: string
  /** A style sheet of the site that goes with the text. */
  styleSheet?: string
  className?: string
}

/**
 * HTML that the site has written: cleaned, and in a room of its own, so that neither side's styles reach the other.
 * It takes its colour from around it; `--link` is the colour of its links.
 */
export function SiteHtml({ html, styleSheet, className = '' }: Props) {
  const host = useRef<HTMLDivElement>(null)
  const filmLabel = useTranslate()('Watch this video full screen')
  useEffect(() => {
    let unmounted = false
    void import('./siteDocument.ts').then(({ siteDocument }) => {
      if (unmounted || !host.current) return
      const room = host.current.shadowRoot ?? host.current.attachShadow({ mode: 'open' })
      room.replaceChildren(siteDocument(html, { siteAddress, followLink, styleSheet, filmLabel }))
    })
    return () => {
      unmounted = true
    }
  }, [html, styleSheet, filmLabel])
  return (
    // The site's styles reach the element that holds its text, but none around it.
    <div className={`${styles.room} ${className}`}>
      <div ref={host} />
    </div>
  )
}
