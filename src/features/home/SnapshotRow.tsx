import { type RefObject, useEffect, useState } from 'react'
import { replayTap, snapshotRow } from '@/services/homeSnapshot.ts'

interface Props {
  index: number
  /** False while the new row does not render yet. */
  rendered: boolean
  /** The element around the snapshot and the new row. */
  row: RefObject<HTMLElement | null>
}

/** The saved copy of a row from the last start. It shows until the new row has more than a skeleton. */
export function SnapshotRow({ index, rendered, row }: Props) {
  const [nodes, setNodes] = useState(() => snapshotRow(index))
  useEffect(() => {
    const removeIfReady = () => {
      replayTap()
      if (rendered && !row.current?.querySelector('[data-skeleton]')) setNodes(undefined)
    }
    removeIfReady()
    if (!nodes) return
    const timer = setInterval(removeIfReady, 100)
    return () => clearInterval(timer)
  }, [nodes, rendered, row])
  return nodes && <div ref={(element) => element?.append(...nodes)} data-snapshot />
}
