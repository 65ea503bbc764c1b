import { useEffect, useEffectEvent } from 'react'
import { backUp } from '@/services/forms/formBackup.ts'

/** Adds a part to the form that is saved when the player leaves it, and restores that part when the page opens again. */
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
