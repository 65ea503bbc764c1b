import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import styles from './PromotionCard.module.css'
import type { Promotion } from './promotions.ts'

export function PromotionCard({ promotion, onClear }: { promotion: Promotion; onClear: () => void }) {
  const t = useTranslate()
  const { title, notes, afterTurnover, min, max, terms } = promotion
  return (
    <div {...coloursFor('depositPromotion')}>
      <section className={`card ${styles.card}`}>
        <header className={styles.header}>
          <div>
            <small>{t('promoDetails')}</small>
            <h2>{title}</h2>
          </div>
          <IconButton icon="close" label={t('clearPromo')} onClick={onClear} />
        </header>
        {notes && <p className={styles.notes}>{t({ literal: notes })}</p>}
        <DetailList>
          <Detail label={t('bonusType')}>{t(afterTurnover ? 'afterToBonus' : 'beforeToBonus')}</Detail>
          {min > 0 && (
            <Detail label={t('minDeposit')}>
              <Amount value={min} currency />
            </Detail>
          )}
          {max > 0 && (
            <Detail label={t('maxBonus')}>
              <Amount value={max} currency />
            </Detail>
          )}
        </DetailList>
        {terms && <SiteHtml html={terms} className={styles.terms} />}
      </section>
    </div>
  )
}
