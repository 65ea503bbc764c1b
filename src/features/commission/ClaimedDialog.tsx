import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import type { Claimed } from './api.ts'

export function ClaimedDialog({ claimed, onClose }: { claimed: Claimed | undefined; onClose: () => void }) {
  const t = useTranslate()
  return (
    <Dialog
      open={claimed !== undefined}
      onClose={onClose}
      title={t('success')}
      actions={<Button onClick={onClose}>{t('Ok')}</Button>}
    >
      {claimed?.message && <p>{t({ site: claimed.message })}</p>}
      <DetailList>
        <Detail label={t('claim_amount')}>
          <Amount value={claimed?.amount} cents currency />
        </Detail>
        <Detail label={t('balance_before')}>
          <Amount value={claimed?.before} cents currency />
        </Detail>
        <Detail label={t('balance_after')}>
          <Amount value={claimed?.after} cents currency />
        </Detail>
        <Detail label={t('transaction_id')} copy={claimed?.transaction}>
          {claimed?.transaction}
        </Detail>
      </DetailList>
    </Dialog>
  )
}
