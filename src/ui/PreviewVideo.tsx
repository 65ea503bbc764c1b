import { useEffect, useRef, useState } from 'react'
import { useFileUrl } from '@/services/configuration.ts'

/** A silent film that runs over a picture for ever. When it fails, the picture under it stays. */
export function PreviewVideo({ path, className }: { path: string; className?: string }) {
  const src = useFileUrl(path)
  const film = useRef<HTMLVideoElement>(null)
  const [failed, setFailed] = useState(false)

  // The system stops films while the app is away, and does not start them again.
  useEffect(() => {
    const resume = () => {
      if (!document.hidden) film.current?.play().catch(() => {})
    }
    document.addEventListener('visibilitychange', resume)
    return () => document.removeEventListener('visibilitychange', resume)
  }, [])

  if (failed || !src || matchMedia('(prefers-reduced-motion: reduce)').matches) return null
  return (
    <video
      ref={film}
      className={className}
      src={src}
      autoPlay
      muted
      loop
      playsInline
      preload="none"
      aria-hidden
      onLoadedData={({ currentTarget }) => currentTarget.animate({ opacity: [0, 1] }, 400)}
      onError={() => setFailed(true)}
    />
  )
}
