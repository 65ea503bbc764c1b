import { type ReactNode, useState } from 'react'
import { useFileUrl } from '@/services/configuration.ts'
import styles from './Picture.module.css'

interface Props {
  /** A path below the site's files, a full address, or a picture that is here; empty where there is none. */
  src: string | undefined
  /** What the picture says; empty when a text beside it says the same. */
  alt: string
  className?: string
  /** Stands there while the picture cannot be shown. */
  fallback?: ReactNode
  /** For the few pictures that a player sees first. */
  eager?: boolean
}

/** A picture of the site. Its box has its size before it arrives, so nothing moves when it does. */
export function Picture({ src: path, alt, className = '', fallback, eager = false }: Props) {
  const ofSite = useFileUrl(path)
  const src = path && /^(blob|data):/.test(path) ? path : ofSite
  const [failed, setFailed] = useState<string>()
  if (!src || failed === src) return fallback ?? <span className={`${styles.missing} ${className}`} />
  return (
    <img
      className={`${styles.picture} ${className}`}
      src={src}
      alt={alt}
      loading={eager ? 'eager' : 'lazy'}
      decoding="async"
      onError={() => setFailed(src)}
    />
  )
}
