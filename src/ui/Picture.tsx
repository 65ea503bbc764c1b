import { type ReactNode, useState } from 'react'
import styles from './Picture.module.css'

interface Props {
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
export function Picture({ src, alt, className = '', fallback, eager = false }: Props) {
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
