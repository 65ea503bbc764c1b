import { type ComponentProps, type ComponentType, useRef } from 'react'
import { BannerCarousel } from '@/features/banners/BannerCarousel.tsx'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { CategoryStrip } from './CategoryStrip.tsx'
import type { deferredParts } from './deferredParts.ts'
import { Games } from './Games.tsx'
import { Jackpot } from './panels/Jackpot.tsx'
import { Ticker } from './panels/Ticker.tsx'
import styles from './Row.module.css'
import { SignInBar } from './SignInBar.tsx'
import { SnapshotRow } from './SnapshotRow.tsx'

const head = { BannerCarousel, CategoryStrip, SignInBar, Ticker }
const firstParts = { ...head, Games, Jackpot }

/** What a home screen can be made of. */
type Parts = typeof firstParts & typeof deferredParts

/** One of the parts, with what it is given. */
export type HomeRow = { [Name in keyof Parts]: { part: Name } & ComponentProps<Parts[Name]> }[keyof Parts]

const lazyParts: Partial<Record<keyof Parts, LazyComponent<object>>> = {}

const lazyPart = (part: keyof typeof deferredParts): LazyComponent<object> => {
  lazyParts[part] ??= async () => ({
    default: (await import('./deferredParts.ts')).deferredParts[part] as ComponentType<object>
  })
  return lazyParts[part]
}

interface Props {
  row: HomeRow
  /** Counts the rows that wait for the home data. Those above them fill the screen at the start. */
  index?: number
  /** False while there is only the row of the last start to show. */
  drawn?: boolean
}

/** What lies below the screen is drawn as the player comes near. */
export function Row({ row, index, drawn = true }: Props) {
  const Part = (firstParts as Record<string, ComponentType<object>>)[row.part]
  const element = useRef<HTMLDivElement>(null)
  return (
    <div ref={element} className={styles.row} data-public data-row={index} data-head={row.part in head || undefined}>
      {index !== undefined && <SnapshotRow index={index} drawn={drawn} row={element} />}
      {drawn &&
        (Part ? (
          <Part {...row} />
        ) : (
          <Lazy
            component={lazyPart(row.part as keyof typeof deferredParts)}
            props={row}
            placeholder={<Skeleton height={220} />}
          />
        ))}
    </div>
  )
}

/** Whether a row shows something before the home data have arrived. */
export const rendersWithoutData = ({ part }: HomeRow): boolean => part !== 'Games' && part in firstParts
