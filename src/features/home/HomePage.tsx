import { useDeferredValue } from 'react'
import { families } from '../../core/families.ts'
import { useConfiguration } from '../../services/configuration.ts'
import { Loadable } from '../../ui/Loadable.tsx'
import { Skeleton } from '../../ui/Skeleton.tsx'
import { useHomeView } from './api.ts'
import { HomeFooter } from './HomeFooter.tsx'
import styles from './HomePage.module.css'
import { layouts } from './layouts.ts'
import { PopupBanner } from './PopupBanner.tsx'
import { PromotedGame } from './PromotedGame.tsx'
import { type HomeRow, partOf, standsAlone } from './rows.ts'

/** What a player sees first: the rows that the site's family has, one below the other. */
export default function HomePage() {
  const merchant = useConfiguration((state) => state.remote?.merchant ?? 'brannock')
  const { rows, titles } = layouts[families[merchant].home]
  const home = useHomeView()
  const first = rows.findIndex((row) => !standsAlone(row))
  return (
    <div className={styles.home} data-titles={titles}>
      <Rows rows={rows.slice(0, first)} />
      <Loadable query={home} placeholder={<Skeleton height={180} count={3} className={styles.bone} />}>
        {() => <LaterRows rows={rows.slice(first)} />}
      </Loadable>
      <HomeFooter />
      <PopupBanner />
      <PromotedGame />
    </div>
  )
}

const Rows = ({ rows }: { rows: HomeRow[] }) =>
  rows.map((row, place) => {
    const Part = partOf(row)
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
      <div key={place} className={styles.row} data-part={row.part}>
        <Part {...row} />
      </div>
    )
  })

/** The first rows fill the screen; the others follow once those are painted. */
function LaterRows({ rows }: { rows: HomeRow[] }) {
  return <Rows rows={useDeferredValue(rows, rows.slice(0, 2))} />
}
