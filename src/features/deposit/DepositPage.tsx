import { useQuery } from '@tanstack/react-query'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { readPopupBanner } from '@/features/home/api.ts'
import { PopupBanner } from '@/features/home/PopupBanner.tsx'
import { fundsState } from '@/features/wallet/api.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Empty } from '@/ui/Empty.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Page } from '@/ui/Page.tsx'
import { Notice } from './Notice.tsx'
import { UnlessPending } from './UnlessPending.tsx'
import { Ways } from './Ways.tsx'
import { waysToPay } from './waysToPay.ts'

/** Where the player can pay in. Each way leads to a form of its own. */
export default function DepositPage() {
  const t = useTranslate()
  const withGateways = useConfiguration(({ remote }) => remote?.isPaymentGatewayShown ?? false)
  const state = useQuery(fundsState)
  return (
    <Page colours="deposit">
      <UnlessPending>
        <Loadable query={state}>
          {({ json }) => {
            const sections = waysToPay(json, withGateways)
            return (
              <>
                {sections.length === 0 && (
                  <Empty>{t('No deposits can be made right now. Please come back soon.')}</Empty>
                )}
                <Ways sections={sections} />
                <PopupBanner page="deposit" offer={offerIn(json)} />
                <Notice html={text(json.deposit_notice)} />
              </>
            )
          }}
        </Loadable>
      </UnlessPending>
    </Page>
  )
}

/** The site's own page of promotions has its like in the app. */
function offerIn(json: JsonRecord) {
  const banner = readPopupBanner(record(json.popup_banner))
  return banner && { ...banner, url: banner.url.includes('promotion') ? '/promotion' : banner.url }
}
