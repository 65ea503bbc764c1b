import { useQuery } from '@tanstack/react-query'
import { readHtml } from '@/core/htmlToText.ts'
import { record } from '@/core/read.ts'
import { readFundsBanner } from '@/features/banners/banners.ts'
import { PopupBanner } from '@/features/banners/PopupBanner.tsx'
import { fundsState } from '@/features/wallet/api.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Notice } from './Notice.tsx'
import { PaymentMethods } from './PaymentMethods.tsx'
import { PendingDepositGate } from './PendingDepositGate.tsx'
import { paymentSections } from './paymentSections.ts'

export default function DepositPage() {
  const t = useTranslate()
  const withGateways = useConfiguration(({ remote }) => remote?.isPaymentGatewayShown ?? false)
  const state = useQuery(fundsState)
  return (
    <Page colours="deposit">
      <PendingDepositGate>
        <QueryContent query={state}>
          {({ json }) => {
            const sections = paymentSections(json, withGateways)
            return (
              <>
                {sections.length === 0 && (
                  <EmptyState>{t('No deposits can be made right now. Please come back soon.')}</EmptyState>
                )}
                <PaymentMethods sections={sections} />
                <PopupBanner page="deposit" offer={readFundsBanner(record(json.popup_banner))} />
                <Notice html={readHtml(json.deposit_notice)} />
              </>
            )
          }}
        </QueryContent>
      </PendingDepositGate>
    </Page>
  )
}
