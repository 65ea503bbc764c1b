import { Picture } from '@/ui/Picture.tsx'
import gift from './art/gift.svg'
import styles from './PrizePicture.module.css'

interface Props {
  src: string
  className?: string
}

export const PrizePicture = ({ src, className = '' }: Props) => (
  <Picture
    src={src}
    alt=""
    className={`${styles.picture} ${className}`}
    fallback={<img src={gift} alt="" className={`${styles.picture} ${className}`} />}
  />
)
