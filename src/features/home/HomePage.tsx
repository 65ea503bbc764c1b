import { useDeferredValue } from 'react'
import { useFamily } from '@/services/configuration.ts'
import { hasSnapshot, snapshotRow } from '@/services/homeSnapshot.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { useHomeView } from './api.ts'
import styles from './HomePage.module.css'
import { layouts } from './layouts.ts'
import { type HomeRow, Row, rendersWithoutData } from './Row.tsx'
import { useProgressiveCount } from './useProgressiveCount.ts'

const placeholder = <Skeleton height={180} count={3} className={styles.skeleton} />

export default function HomePage() {
  const { home } = useFamily()
  const { rows, titles } = layouts[home]
  const firstWithData = rows.findIndex((row) => !rendersWithoutData(row))
  // Paint the top of the page first. With a snapshot, the whole page is visible already, so render everything at once.
  const isTopPainted = useDeferredValue(true, hasSnapshot())
  return (
    <div {...colourProps(`home ${home}`, titles.colours)} className={styles.home} data-titles={titles.variant}>
      {rows.slice(0, firstWithData).map((row) => (
        // The jackpot needs no home data, but waits for its amount. With -1 it gets a snapshot like the rows below.
        <Row key={row.part} row={row} index={row.part === 'Jackpot' ? -1 : undefined} />
      ))}
      {isTopPainted ? <DataRows rows={rows.slice(firstWithData)} /> : placeholder}
    </div>
  )
}

/** The rows that need home data. They render one by one, and until then show their snapshot if there is one. */
function DataRows({ rows }: { rows: HomeRow[] }) {
  const home = useHomeView()
  const allowed = useProgressiveCount(rows.length + 1)
  const rendered = home.data ? allowed : 0
  const content = rows.map(
    (row, index) =>
      (index < rendered || snapshotRow(index)) && (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change their order
        <Row key={index} row={row} index={index} rendered={index < rendered} />
      )
  )
  return (
    <>
      {home.isPending && hasSnapshot() ? (
        content
      ) : (
        <QueryContent query={home} placeholder={placeholder}>
          {() => content}
        </QueryContent>
      )}
      {allowed > rows.length && <Row row={{ part: 'HomeEnd' }} index={rows.length} />}
    </>
  )
}
