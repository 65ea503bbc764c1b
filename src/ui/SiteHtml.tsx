import { useEffect, useReducer, useRef } from 'react'
import { siteAddress } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { followLink } from '@/services/links.ts'
import styles from './SiteHtml.module.css'

interface Props {
  html: string
  /** The URL of the site's style sheet for this text. */
  styleSheet?: string
  className?: string
}

/**
 * Shows HTML from the site: sanitised, and in a shadow root, so that its styles and those of the app stay apart.
 * The text has the colour of the parent, and links have the colour `--link`.
 */
export function SiteHtml({ html, styleSheet, className = '' }: Props) {
  const host = useRef<HTMLDivElement>(null)
  const [themeChanges, countThemeChange] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    addEventListener('themechange', countThemeChange)
    return () => removeEventListener('themechange', countThemeChange)
  }, [])
  const videoLabel = useTranslate()('Watch this video full screen')
  // biome-ignore lint/correctness/useExhaustiveDependencies: which of the text's colours can be read depends on the theme
  useEffect(() => {
    let unmounted = false
    void import('./siteDocument.ts').then(({ showSiteDocument }) => {
      if (!unmounted && host.current)
        showSiteDocument(host.current, html, { siteAddress, followLink, styleSheet, videoLabel })
    })
    return () => {
      unmounted = true
    }
  }, [html, styleSheet, videoLabel, themeChanges])
  return (
    // The site's styles can change the host element with `:host`. The container keeps them from the rest of the page.
    <div className={`${styles.container} ${className}`}>
      <div ref={host} />
    </div>
  )
}
