import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { Chips } from '@/ui/Tabs.tsx'
import { type Promotion, promotions } from './api.ts'
import { PromotionDetail } from './PromotionDetail.tsx'
import styles from './PromotionsPage.module.css'

/** The tabs, each with the kind of games that the site sends for it. */
const tabs = { All: '', Special: 'Special', Sports: 'Sports', Slots: 'Slot', Casino: 'Casino', Others: 'Others' }

type Tab = keyof typeof tabs & TextKey

const isFor = ({ kinds }: Promotion, tab: Tab) => kinds !== '' && kinds.includes(tabs[tab])

/** `args` can name a promotion that opens together with the page. */
export default function PromotionsPage({ args }: { args: { promotion?: string } }) {
  const t = useTranslate()
  const [tab, setTab] = useState<Tab>('All')
  const [selected, setSelected] = useState<Promotion>()
  const close = () => {
    setSelected(undefined)
    // Without this, the promotion would open again whenever the player comes back to the page.
    if (args.promotion) openPage('promotions')
  }
  return (
    <Page colours="promotions" className={styles.promotions}>
      <div className={styles.tabs} {...coloursFor('promotionTabs')}>
        <Chips
          label={t('Promos')}
          className={styles.row}
          value={tab}
          onChange={setTab}
          items={Object.keys(tabs).map((value) => ({ value: value as Tab, label: t(value as Tab) }))}
        />
      </div>
      <QueryContent
        query={useQuery(promotions)}
        placeholder={<Skeleton height={196} count={3} className={styles.skeleton} />}
      >
        {(all) => {
          const shown = all.filter((promotion) => isFor(promotion, tab))
          const open = selected ?? (args.promotion ? all.find(({ id }) => id === args.promotion) : undefined)
          return (
            <>
              {shown.length === 0 && <EmptyState>{t('No promotions available')}</EmptyState>}
              <ul className={styles.list}>
                {shown.map((promotion, index) => (
                  <li key={promotion.id || index}>
                    <button type="button" className={`card ${styles.card}`} onClick={() => setSelected(promotion)}>
                      <Picture src={promotion.picture} alt="" className={styles.picture} fallback="" />
                      <span className={styles.foot}>
                        <strong className={styles.name}>{promotion.name}</strong>
                        <span className={styles.more}>
                          {t('MoreInfo')}
                          <Icon name="right" size={16} />
                        </span>
                      </span>
                    </button>
                  </li>
                ))}
              </ul>
              {open && <PromotionDetail promotion={open} onClose={close} />}
            </>
          )
        }}
      </QueryContent>
    </Page>
  )
}
