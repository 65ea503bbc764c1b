import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { transfers } from './api.ts'
import { openPayment } from './openPayment.ts'
import { TransactionList } from './TransactionList.tsx'

/** The latest transfers. Those that are not paid yet have a button that opens the payment page. */
export default function TransferPage() {
  const t = useTranslate()
  return (
    <Page colours="history">
      <QueryContent query={useQuery(transfers)} placeholder={<Skeleton height={120} count={5} />}>
        {(list) => (
          <TransactionList list={list}>
            {({ payment }) => payment && <Button onClick={() => openPayment(payment)}>{t('Need Pay')}</Button>}
          </TransactionList>
        )}
      </QueryContent>
    </Page>
  )
}
