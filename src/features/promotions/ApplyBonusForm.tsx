import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/popups.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Form } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { required, useAppForm } from '@/ui/useAppForm.tsx'
import styles from './ApplyBonusForm.module.css'
import { applyBonus, type BonusOffer, checkBonusCode } from './api.ts'

/** The player first sees what a code brings, and then decides whether to take the bonus. */
export function ApplyBonusForm({ playerId }: { playerId: string }) {
  const t = useTranslate()
  const [offer, setOffer] = useState<BonusOffer>()
  const form = useAppForm({ defaultValues: { code: '' }, onSubmit: ({ value }) => check.run(value.code.trim()) })
  const check = useAction(async (code: string) => {
    // If the site refuses the new code, the offer of the last one must not stay below it.
    setOffer(undefined)
    setOffer(await checkBonusCode(playerId, code))
  })
  const apply = useAction(async ({ id }: BonusOffer) => {
    await applyBonus(playerId, id)
    setOffer(undefined)
    showToast('The bonus is yours.')
  })
  return (
    <section className={`card ${styles.section}`}>
      <div>
        <h2 className={styles.title}>{t('apply_bonus')}</h2>
        <p className={styles.hint}>{t('Enter your code to see what it brings.')}</p>
      </div>
      <Form className={styles.form} onSubmit={() => void form.handleSubmit()}>
        <form.AppField name="code" validators={required('Please enter a code')}>
          {(field) => (
            <field.TextField
              label={t('Bonus code')}
              required
              icon="promotion"
              autoCapitalize="characters"
              autoComplete="off"
              enterKeyHint="go"
            />
          )}
        </form.AppField>
        <Button type="submit" variant={offer ? 'secondary' : 'primary'} busy={check.busy} disabled={apply.busy}>
          {t('check')}
        </Button>
      </Form>
      {offer && (
        <article key={offer.id} className={styles.offer}>
          <h3>{offer.name}</h3>
          <DetailList>
            <Detail label={t('bonus_type')}>{offer.kind}</Detail>
            <Detail label={t('multiple_of_turnover_amount')}>{offer.times !== undefined && `x${offer.times}`}</Detail>
            {offer.maxCredit ? (
              <Detail label={t('max_bonus_credit')}>
                <Amount value={offer.maxCredit} cents currency />
              </Detail>
            ) : null}
          </DetailList>
          <Button busy={apply.busy} disabled={check.busy} onClick={() => void apply.run(offer)}>
            {t('Take the bonus')}
          </Button>
        </article>
      )}
    </section>
  )
}
