import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Amount } from '@/ui/Amount.tsx'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { Status } from '@/ui/Status.tsx'
import type { BankTerms } from './api.ts'
import styles from './Banks.module.css'

export function Banks({ banks, siteName }: { banks: BankTerms[]; siteName: string }) {
  const t = useTranslate()
  return (
    <div className={styles.banks} {...coloursFor('banks')}>
      <p>{t('bankingheader1', { site: siteName })}</p>
      <h2>{t('bankingheader2', { site: siteName })}</h2>
      <p>{t('bankingheader3', { site: siteName })}</p>
      {banks.map((bank) => (
        <Bank key={bank.code + bank.name} bank={bank} />
      ))}
    </div>
  )
}

function Bank({ bank: { code, name, isActive, deposit, withdrawal } }: { bank: BankTerms }) {
  const t = useTranslate()
  const columns = [
    { ...deposit, minutes: 1 },
    { ...withdrawal, minutes: 5 }
  ]
  return (
    <div className="card">
      <table className={styles.bank}>
        <caption>
          <span className={styles.name}>
            <BankLogo code={code} name="" />
            {name || '-'}
            <Status tone={isActive ? 'success' : 'error'}>{t(isActive ? 'Active' : 'In-Active')}</Status>
          </span>
        </caption>
        <thead>
          <tr>
            <td />
            <th scope="col">{t('MenuDeposit')}</th>
            <th scope="col">{t('Withdrawal')}</th>
          </tr>
        </thead>
        <tbody>
          <tr>
            <th scope="row">{t('Banking Method')}</th>
            {columns.map(({ method, minutes }) => (
              <td key={minutes}>{method || '-'}</td>
            ))}
          </tr>
          <tr>
            <th scope="row">{t('Min')}</th>
            {columns.map(({ min, minutes }) => (
              <td key={minutes}>
                <Amount value={min} cents />
              </td>
            ))}
          </tr>
          <tr>
            <th scope="row">{t('Max')}</th>
            {columns.map(({ max, minutes }) => (
              <td key={minutes}>
                <Amount value={max} cents />
              </td>
            ))}
          </tr>
          <tr>
            <th scope="row">{t('Processing Time')}</th>
            {columns.map(({ max, minutes }) => (
              <td key={minutes}>{max === undefined ? '-' : t('{minutes} min', { minutes })}</td>
            ))}
          </tr>
        </tbody>
      </table>
    </div>
  )
}
