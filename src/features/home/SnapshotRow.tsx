import { type RefObject, useEffect, useState } from 'react'
import { replayTap, snapshotRow } from '@/services/homeSnapshot.ts'

interface Props {
  index: number
  /** False while there is nothing new to show in its place. */
  drawn: boolean
  /** The row that it stands in. */
  row: RefObject<HTMLElement | null>
}

/** A row of the last start. It stands on until the new one has more to show than a skeleton. */
export function SnapshotRow({ index, drawn, row }: Props) {
  const [nodes, setNodes] = useState(() => snapshotRow(index))
  useEffect(() => {
    const compare = () => {
      replayTap()
      if (drawn && !row.current?.querySelector('[data-skeleton]')) setNodes(undefined)
    }
    compare()
    if (!nodes) return
    const timer = setInterval(compare, 100)
    return () => clearInterval(timer)
  }, [nodes, drawn, row])
  return nodes && <div ref={(element) => element?.append(...nodes)} data-snapshot />
}
