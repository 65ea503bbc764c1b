import { type ComponentProps, type ComponentType, useEffect, useRef, useState } from 'react'
import { keptRow, repeatTap } from '@/services/keptScreen.ts'
import { Piece, type PieceOf } from '@/ui/Piece.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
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

interface Props {
  row: HomeRow
  /** Counts the rows that wait for the home data. Those above them fill the screen at the start. */
  place?: number
  /** False while there is only the row of the last start to show. */
  drawn?: boolean
}

/** What lies below the screen is drawn as the player comes near. */
export function Row({ row, place, drawn = true }: Props) {
  const Part = (firstParts as Record<string, ComponentType<object>>)[row.part]
  const element = useRef<HTMLDivElement>(null)
  const [kept, setKept] = useState(() => (place === undefined ? undefined : keptRow(place)))
  useEffect(() => {
    const look = () => {
      repeatTap()
      // Until then the new one has nothing but bones to show.
      if (drawn && !element.current?.querySelector('[data-skeleton]')) setKept(undefined)
    }
    look()
    if (!kept) return
    const again = setInterval(look, 100)
    return () => clearInterval(again)
  }, [kept, drawn])
  return (
    <div ref={element} className={styles.row} data-row={place} data-head={row.part in head || undefined}>
      {kept && <div ref={(stands) => stands?.append(...kept)} data-kept />}
      {drawn &&
        (Part ? (
          <Part {...row} />
        ) : (
          <Piece
            of={pieceOf(row.part as keyof typeof laterParts)}
            props={row}
            placeholder={<Skeleton height={220} />}
          />
        ))}
    </div>
  )
}

/** Whether a row shows something before the home data have arrived. */
export const standsAlone = ({ part }: HomeRow): boolean => part !== 'Games' && part in firstParts
