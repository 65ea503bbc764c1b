import { useEffect, useState } from 'react'

/**
 * False for 300 ms after something has opened, so that a double tap does not also hit what it has opened. Pass a name if
 * one panel can replace another.
 */
export function useAcceptsTaps(shown: boolean | string = true): boolean {
  const [acceptsTaps, setAcceptsTaps] = useState(false)
  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(() => setAcceptsTaps(true), 300)
    return () => {
      clearTimeout(timer)
      setAcceptsTaps(false)
    }
  }, [shown])
  return acceptsTaps
}
