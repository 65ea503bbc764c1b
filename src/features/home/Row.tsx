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

/** They take the full width of the screen. */
const head = { BannerCarousel, CategoryStrip, SignInBar, Ticker }
/** Loaded with the page. All others are in `deferredParts`. */
const firstParts = { ...head, Games, Jackpot }

type Parts = typeof firstParts & typeof deferredParts

/** The name of a component and its props. */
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
  /** The key of the row's snapshot. Rows that show at once have none. */
  index?: number
  /** False while only the snapshot of the row shows. */
  rendered?: boolean
}

export function Row({ row, index, rendered = true }: Props) {
  const Part = (firstParts as Record<string, ComponentType<object>>)[row.part]
  const element = useRef<HTMLDivElement>(null)
  return (
    <div ref={element} className={styles.row} data-public data-row={index} data-head={row.part in head || undefined}>
      {index !== undefined && <SnapshotRow index={index} rendered={rendered} row={element} />}
      {rendered &&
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

export const rendersWithoutData = ({ part }: HomeRow): boolean => part !== 'Games' && part in firstParts
