import { useEffect, useState } from 'react'

/**
 * False for the first moment in which something shows: the second half of a double tap, meant for what was there before,
 * neither closes it nor chooses anything in it. What takes another's place goes by its name.
 */
export function useAcceptsTaps(shown: boolean | string = true): boolean {
  const [settled, setSettled] = useState(false)
  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(() => setSettled(true), 300)
    return () => {
      clearTimeout(timer)
      setSettled(false)
    }
  }, [shown])
  return settled
}
