import { useTranslate } from '@/services/language.ts'
import { showDialog } from '@/services/popups.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import type { Claimed } from './api.ts'

let lastShown: Claimed | undefined

/**
 * Shows above any page: the player may have left the one with the button. If the player has come back and claimed again, both
 * claims got the same response.
 */
export function showClaimed(claimed: Claimed): void {
  if (claimed === lastShown) return
  lastShown = claimed
  const close = showDialog(<ClaimedDialog claimed={claimed} onClose={() => close()} />)
}

function ClaimedDialog({ claimed, onClose }: { claimed: Claimed; onClose: () => void }) {
  const t = useTranslate()
  return (
    <Dialog open onClose={onClose} title={t('success')} actions={<Button onClick={onClose}>{t('Ok')}</Button>}>
      {claimed.message && <p>{t({ literal: claimed.message })}</p>}
      <DetailList>
        <Detail label={t('claim_amount')}>
          <Amount value={claimed.amount} cents currency />
        </Detail>
        <Detail label={t('balance_before')}>
          <Amount value={claimed.before} cents currency />
        </Detail>
        <Detail label={t('balance_after')}>
          <Amount value={claimed.after} cents currency />
        </Detail>
        <Detail label={t('transaction_id')} copy={claimed.transaction}>
          {claimed.transaction}
        </Detail>
      </DetailList>
    </Dialog>
  )
}
