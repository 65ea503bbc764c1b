import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useSite } from '@/services/configuration.ts'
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
  /** The question that is open from the start, by its place. */
  section?: number
}

function bringIntoSight(question: HTMLElement | null): () => void {
  // Its answer takes a moment to come, and without it the page is too short.
  const timer = setTimeout(() => question?.scrollIntoView(), 400)
  return () => clearTimeout(timer)
}

/** One topic: questions with their answers, a text, or the site's banks. */
export function Topic({ path, section }: Props) {
  const t = useTranslate()
  const [open, setOpen] = useState(section)
  const site = useSite().settings?.webTitle ?? ''
  // The site may write its texts out, or name one that the app has.
  const named = (text: string) => (text && t({ site: text })).replaceAll('AppName', site)
  return (
    <QueryContent query={useQuery(information(path))}>
      {({ sections, html, banks }) => {
        if (path === '/faq-banking' && banks.length > 0) return <Banks banks={banks} site={site} />
        if (path !== '/referral' && sections.length > 0) {
          return (
            <div className={styles.questions}>
              {sections.map(({ title, html: answer }, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the site knows its questions by their place
                <div key={place} ref={place === section ? bringIntoSight : undefined} className={styles.question}>
                  <Accordion
                    title={named(title)}
                    open={place === open}
                    onToggle={(now) => setOpen(now ? place : undefined)}
                  >
                    <SiteHtml html={named(answer)} />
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
            <SiteHtml html={named(html)} />
          </div>
        )
      }}
    </QueryContent>
  )
}
