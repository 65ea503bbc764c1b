import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { brand } from '@/core/brand.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { information } from './api.ts'
import { Banks } from './Banks.tsx'
import styles from './Topic.module.css'

interface Props {
  path: string
  /** The index of the question that is open at first. */
  section?: number
}

function scrollIntoViewLater(question: HTMLElement | null): () => void {
  // Before the answer has opened, the page may be too short to scroll to the question.
  const timer = setTimeout(() => question?.scrollIntoView(), 400)
  return () => clearTimeout(timer)
}

export function Topic({ path, section }: Props) {
  const t = useTranslate()
  const [open, setOpen] = useState(section)
  const siteName = useSiteRecord().settings?.webTitle || brand.name
  // The site sends either the text itself or the key of a text in the app.
  const siteText = (text: string) => (text && t({ literal: text })).replaceAll('AppName', siteName)
  return (
    <QueryContent query={useQuery(information(path))}>
      {({ sections, html, banks }) => {
        if (path === '/faq-banking' && banks.length > 0) return <Banks banks={banks} siteName={siteName} />
        if (path !== '/referral' && sections.length > 0) {
          return (
            <div className={styles.questions}>
              {sections.map(({ title, html: answer }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: questions have no id
                <div key={index} ref={index === section ? scrollIntoViewLater : undefined} className={styles.question}>
                  <Accordion
                    title={siteText(title)}
                    open={index === open}
                    onToggle={(opens) => setOpen(opens ? index : undefined)}
                  >
                    <SiteHtml html={siteText(answer)} />
                  </Accordion>
                </div>
              ))}
            </div>
          )
        }
        return html.trim() === '' ? (
          <EmptyState>{t('noDataMsg')}</EmptyState>
        ) : (
          <div className="card">
            <SiteHtml html={siteText(html)} />
          </div>
        )
      }}
    </QueryContent>
  )
}
