import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Field } from '@/ui/Field.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Select } from '@/ui/Select.tsx'
import { PromotionCard } from './PromotionCard.tsx'
import styles from './PromotionField.module.css'
import type { Offers } from './promotions.ts'
import type { PromotionChoice } from './usePromotion.ts'

interface Props {
  offers: Offers
  choice: PromotionChoice
  /** The site validates promotions from the list too, not only entered codes. */
  validatesAll?: boolean
}

/** Shown if the chosen promotion has ended, or if another bank does not offer it. */
export function RemovedPromotion({ choice: { removed } }: Pick<Props, 'choice'>) {
  const t = useTranslate()
  if (!removed) return null
  return (
    <p role="status" className={`card ${styles.none}`}>
      <Icon name="notice" size={18} />
      {t('{title} is no longer part of this deposit.', { title: removed.title })}
    </p>
  )
}

export function PromotionField({ offers, choice, validatesAll = false }: Props) {
  const t = useTranslate()
  const { promotion, choose, find, searching, code, setCode, showsReminder } = choice
  if (!offers.allowed || offers.running)
    return (
      <p className={`card ${styles.none}`}>
        <Icon name="promotion" size={18} />
        {t(offers.allowed ? 'Under promotion' : 'noPromoError')}
      </p>
    )
  if (promotion) {
    const clear = () => {
      choose(undefined)
      setCode(undefined)
    }
    return <PromotionCard promotion={promotion} onClear={clear} />
  }
  const pick = (id: string) => {
    const picked = offers.list.find((promotion) => promotion.id === id)
    if (validatesAll && picked) void find(picked.code, picked)
    else choose(picked)
  }
  return (
    <div className={styles.field}>
      {offers.list.length > 0 && (
        <Select
          label={t('Bonus')}
          value=""
          placeholder={t('chosepromo')}
          disabled={searching}
          onChange={pick}
          options={offers.list.map(({ id, title, code }) => ({ value: id, label: title, note: code }))}
        />
      )}
      {code === undefined ? (
        <p className={styles.question}>
          {t('havePromoCode')}{' '}
          <button type="button" className={styles.link} onClick={() => setCode('')}>
            {t('addHere')}
          </button>
        </p>
      ) : (
        <Field
          label={t('enterPromoCode')}
          value={code}
          onChange={setCode}
          clean={(text) => text.replace(/\s/g, '')}
          maxLength={8}
          error={showsReminder ? t('Please apply this code first, or delete it.') : undefined}
          autoComplete="off"
          autoCapitalize="characters"
          enterKeyHint="go"
          // Only for a field that the player has just opened, not for a restored code.
          autoFocus={code === ''}
          onKeyDown={(event) => {
            if (event.key !== 'Enter') return
            event.preventDefault()
            if (code) void find(code)
          }}
          end={
            <Button
              variant="secondary"
              className={styles.apply}
              busy={searching}
              disabled={code === ''}
              onClick={() => void find(code)}
            >
              {t('apply')}
            </Button>
          }
        />
      )}
    </div>
  )
}
