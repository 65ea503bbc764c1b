import { useEffect, useRef } from 'react'

interface Props {
  html: string
}

/** HTML that the site has written: cleaned, and in a room of its own, so that its styles stay inside. */
export function SiteHtml({ html }: Props) {
  const host = useRef<HTMLDivElement>(null)
  useEffect(() => {
    let left = false
    void import('./cleanHtml.ts').then(({ cleanHtml }) => {
      const element = host.current
      if (left || !element) return
      const room = element.shadowRoot ?? element.attachShadow({ mode: 'open' })
      room.innerHTML = cleanHtml(html)
    })
    return () => {
      left = true
    }
  }, [html])
  return <div ref={host} />
}
