import { useEffect, useRef, useState } from 'react'
import { useFileUrl } from '@/services/configuration.ts'
import { useWebPage } from '@/services/webPage.ts'

/** Covers a picture, which stays visible if the video fails. */
export function PreviewVideo({ path, className }: { path: string; className?: string }) {
  const src = useFileUrl(path)
  const video = useRef<HTMLVideoElement>(null)
  const [failed, setFailed] = useState(false)

  // Nobody sees the video below an external page. The system pauses videos while the app is in the background, and does
  // not resume them.
  const isCovered = useWebPage(({ page }) => page !== undefined)
  useEffect(() => {
    if (isCovered) return video.current?.pause()
    const resume = () => {
      if (!document.hidden) video.current?.play().catch(() => {})
    }
    resume()
    document.addEventListener('visibilitychange', resume)
    return () => document.removeEventListener('visibilitychange', resume)
  }, [isCovered])

  if (failed || !src || matchMedia('(prefers-reduced-motion: reduce)').matches) return null
  return (
    <video
      ref={video}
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
