import type { ComponentProps, ComponentType } from 'react'
import { Piece, type PieceOf } from '../../ui/Piece.tsx'
import { Skeleton } from '../../ui/Skeleton.tsx'
import { BannerCarousel } from './BannerCarousel.tsx'
import { CategoryStrip } from './CategoryStrip.tsx'
import { Games } from './Games.tsx'
import type { laterParts } from './laterParts.ts'
import { Jackpot } from './panels/Jackpot.tsx'
import { Ticker } from './panels/Ticker.tsx'
import styles from './Row.module.css'
import { SignInBar } from './SignInBar.tsx'

const head = { BannerCarousel, CategoryStrip, SignInBar, Ticker }
const firstParts = { ...head, Games, Jackpot }

/** What a home screen can be made of. */
type Parts = typeof firstParts & typeof laterParts

/** One of the parts, with what it is given. */
export type HomeRow = { [Name in keyof Parts]: { part: Name } & ComponentProps<Parts[Name]> }[keyof Parts]

const pieces: Partial<Record<keyof Parts, PieceOf<object>>> = {}

const pieceOf = (part: keyof typeof laterParts): PieceOf<object> => {
  pieces[part] ??= async () => ({
    default: (await import('./laterParts.ts')).laterParts[part] as ComponentType<object>
  })
  return pieces[part]
}

/** `first` rows fill the screen at the start; what lies below them is drawn as the player comes near. */
export function Row({ row, first }: { row: HomeRow; first?: boolean }) {
  const Part = (firstParts as Record<string, ComponentType<object>>)[row.part]
  return (
    <div className={styles.row} data-first={first} data-head={row.part in head || undefined}>
      {Part ? (
        <Part {...row} />
      ) : (
        <Piece of={pieceOf(row.part as keyof typeof laterParts)} props={row} placeholder={<Skeleton height={220} />} />
      )}
    </div>
  )
}

/** Whether a row shows something before the home data have arrived. */
export const standsAlone = ({ part }: HomeRow): boolean => part !== 'Games' && part in firstParts
