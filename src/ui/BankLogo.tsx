import styles from './BankLogo.module.css'
import { Picture } from './Picture.tsx'

interface Props {
  /** The site's short name of the bank, e-wallet or payment gateway. */
  code: string
  name: string
  kind?: keyof typeof files
}

const files = {
  bank: (code: string) => `IDR/${code}_col.webp`,
  ewallet: (code: string) => `ewallet/${code}_col.webp`,
  gateway: (code: string) => `payment_gtway/bank_logos/${code}.png`
}

export const bankLogoFile = (code: string, kind: keyof typeof files): string =>
  code && `/sprites/bank_logos/${files[kind](code)}`

/** Shows the name if the site has no logo. */
export const BankLogo = ({ code, name, kind = 'bank' }: Props) => (
  <Picture
    src={bankLogoFile(code, kind)}
    alt={name}
    className={styles.logo}
    fallback={<span className={styles.name}>{name}</span>}
  />
)
