import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import type { GatewayForm } from './api.ts'
import styles from './CoinRates.module.css'

export function CoinRates({ rates }: Pick<GatewayForm, 'rates'>) {
  const t = useTranslate()
  return (
    <table className={`card ${styles.rates}`}>
      <thead>
        <tr>
          <th>{t('Token (Per unit)')}</th>
          <th>{t('Rate (USD)')}</th>
          <th>{t('Estimate Price (IDR)')}</th>
        </tr>
      </thead>
      <tbody>
        {rates.map(({ coin, network, price, credit }) => (
          <tr key={`${coin} ${network}`}>
            <th>
              {coin}
              <small>{network}</small>
            </th>
            <td>{Number(price.toPrecision(5))}</td>
            <td>
              <Amount value={credit} cents />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
