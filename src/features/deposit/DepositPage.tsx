import { useQuery } from '@tanstack/react-query'
import { text } from '@/core/read.ts'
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
    <Page>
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
                <Notice html={text(json.deposit_notice)} />
              </>
            )
          }}
        </Loadable>
      </UnlessPending>
    </Page>
  )
}
