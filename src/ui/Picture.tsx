import { type ReactNode, useState } from 'react'
import { useFileUrl } from '@/services/configuration.ts'
import styles from './Picture.module.css'

interface Props {
  /** A path on the site's file server, a full URL, or a `blob:` or `data:` URL. */
  src: string | undefined
  /** Leave it empty if a text beside the picture says the same. */
  alt: string
  className?: string
  /** Shown if there is no picture or it does not load. */
  fallback?: ReactNode
  /** For the few pictures that are in view at the start. */
  eager?: boolean
}

/** The class should set the size, so that nothing moves when the picture has loaded. */
export function Picture({ src: path, alt, className = '', fallback, eager = false }: Props) {
  const siteUrl = useFileUrl(path)
  const src = path && /^(blob|data):/.test(path) ? path : siteUrl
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
