import encodeQR from 'qr'
import styles from './QrCode.module.css'

interface Props {
  /** What a camera reads. */
  text: string
  /** What it is for, for those who do not see it. */
  label: string
}

/** A code for another phone's camera, on white in every look. */
export const QrCode = ({ text, label }: Props) => (
  <img
    className={styles.code}
    src={`data:image/svg+xml,${encodeURIComponent(encodeQR(text, 'svg', { border: 4 }))}`}
    alt={label}
  />
)
