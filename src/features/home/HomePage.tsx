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

const placeholder = <Skeleton height={180} count={3} className={styles.bone} />

/** What a player sees first: the rows that the site's family has, one below the other. */
export default function HomePage() {
  const { home } = useFamily()
  const { rows, titles } = layouts[home]
  const first = rows.findIndex((row) => !rendersWithoutData(row))
  // The head of the page is painted before anything else is worked out, unless there is a whole page already.
  const painted = useDeferredValue(true, hasSnapshot())
  return (
    <div {...colourProps(`home ${home}`, titles.colours)} className={styles.home} data-titles={titles.variant}>
      {rows.slice(0, first).map((row) => (
        // The jackpot waits for an amount of its own.
        <Row key={row.part} row={row} index={row.part === 'Jackpot' ? -1 : undefined} />
      ))}
      {painted ? <LaterRows rows={rows.slice(first)} /> : placeholder}
    </div>
  )
}

/** The first row fills the screen; the others follow one by one. Those of the last start stand there until then. */
function LaterRows({ rows }: { rows: HomeRow[] }) {
  const home = useHomeView()
  const shown = useProgressiveCount(rows.length + 1)
  const drawn = home.data ? shown : 0
  const all = rows.map(
    (row, index) =>
      (index < drawn || snapshotRow(index)) && (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
        <Row key={index} row={row} index={index} drawn={index < drawn} />
      )
  )
  return (
    <>
      {home.isPending && hasSnapshot() ? (
        all
      ) : (
        <QueryContent query={home} placeholder={placeholder}>
          {() => all}
        </QueryContent>
      )}
      {shown > rows.length && <Row row={{ part: 'HomeEnd' }} index={rows.length} />}
    </>
  )
}
