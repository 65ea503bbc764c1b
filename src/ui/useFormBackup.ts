import { useEffect, useEffectEvent } from 'react'
import { backUp } from '@/services/formBackup.ts'

/** Keeps a part of a form in case Android ends the app while the camera is open, and restores it at the next start. */
export function useFormBackup<Value>(
  name: string,
  read: () => Value,
  restore: (saved: NonNullable<Value>) => void
): void {
  const onRead = useEffectEvent(read)
  const onRestore = useEffectEvent(restore)
  useEffect(() => {
    const { saved, stop } = backUp(name, () => onRead())
    if (saved !== undefined && saved !== null) onRestore(saved as NonNullable<Value>)
    return stop
  }, [name])
}
