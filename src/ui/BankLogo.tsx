import styles from './BankLogo.module.css'
import { Picture } from './Picture.tsx'

interface Props {
  /** The site's short name of the bank or e-wallet. */
  code: string
  name: string
  kind?: 'bank' | 'ewallet'
}

/** Where the sign of a bank or an e-wallet lies, for lists that draw it themselves. */
export const bankLogo = (code: string, kind: Props['kind'] = 'bank'): string =>
  code && `/sprites/bank_logos/${kind === 'bank' ? 'IDR' : 'ewallet'}/${code}_col.webp`

/** The sign of a bank or an e-wallet; its name where the site has no picture of it. */
export const BankLogo = ({ code, name, kind = 'bank' }: Props) => (
  <Picture
    src={bankLogo(code, kind)}
    alt={name}
    className={styles.logo}
    fallback={<span className={styles.name}>{name}</span>}
  />
)
