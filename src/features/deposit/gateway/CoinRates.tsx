import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import type { GatewayForm } from './api.ts'
import styles from './CoinRates.module.css'

export function CoinRates({ rates }: Pick<GatewayForm, 'rates'>) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  const currency = settings?.currencyCode
  return (
    <table className={`card ${styles.rates}`}>
      <thead>
        <tr>
          <th>{t('Token (Per unit)')}</th>
          <th>{t('Rate (USD)')}</th>
          <th>
            {t('Estimate Price')} {currency && `(${currency})`}
          </th>
        </tr>
      </thead>
      <tbody>
        {rates.map(({ coin, network, price, credit }) => (
          <tr key={`${coin} ${network}`}>
            <th>
              {coin}
              <small>{network}</small>
            </th>
            <td>
              <Amount value={price} rate />
            </td>
            <td>
              <Amount value={credit} rate />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
