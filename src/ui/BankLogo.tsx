import styles from './BankLogo.module.css'
import { Picture } from './Picture.tsx'

interface Props {
  /** The site's short name of the bank or e-wallet. */
  code: string
  name: string
  kind?: 'bank' | 'ewallet'
}

/** Where its picture lies, for lists that show it themselves. */
export const bankLogo = ({ code, kind = 'bank' }: Omit<Props, 'name'>): string =>
  code && `/sprites/bank_logos/${kind === 'bank' ? 'IDR' : 'ewallet'}/${code}_col.webp`

/** The sign of a bank or an e-wallet; its name where the site has no picture of it. */
export const BankLogo = ({ name, ...bank }: Props) => (
  <Picture
    src={bankLogo(bank)}
    alt={name}
    className={styles.logo}
    fallback={<span className={styles.name}>{name}</span>}
  />
)
