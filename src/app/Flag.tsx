import type { ReactNode } from 'react'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Flag.module.css'

// Flags by the language or country that they stand for, drawn on 30 by 20.

const stripes = (...colours: string[]) =>
  colours.map((colour, place) => (
    <rect
      // biome-ignore lint/suspicious/noArrayIndexKey: stripes never move
      key={place}
      y={(20 / colours.length) * place}
      width="30"
      height={20 / colours.length + 0.1}
      fill={colour}
    />
  ))

/** A star of five points around a place. */
function star(x: number, y: number, size: number, colour: string) {
  const points = Array.from({ length: 10 }, (_, point) => {
    const reach = point % 2 === 0 ? size : size * 0.38
    const angle = (Math.PI * point) / 5
    return `${(x + reach * Math.sin(angle)).toFixed(2)},${(y - reach * Math.cos(angle)).toFixed(2)}`
  })
  return <polygon key={`${x} ${y}`} points={points.join(' ')} fill={colour} />
}

const flags: Record<string, ReactNode> = {
  id: stripes('#e70011', '#fff'),
  en: (
    <>
      <rect width="30" height="20" fill="#012169" />
      <path d="M0 0L30 20M30 0L0 20" stroke="#fff" strokeWidth="4" />
      <path d="M0 0L30 20M30 0L0 20" stroke="#c8102e" strokeWidth="1.4" />
      <path d="M15 0V20M0 10H30" stroke="#fff" strokeWidth="6.6" />
      <path d="M15 0V20M0 10H30" stroke="#c8102e" strokeWidth="4" />
    </>
  ),
  cn: (
    <>
      <rect width="30" height="20" fill="#ee1c25" />
      {star(5, 5.5, 3, '#ff0')}
      {[2, 4, 7, 9].map((y, place) => star(place % 3 === 0 ? 10 : 12, y, 1, '#ff0'))}
    </>
  ),
  ms: (
    <>
      {stripes(...Array.from({ length: 14 }, (_, place) => (place % 2 ? '#fff' : '#cc0001')))}
      <rect width="15" height="11.4" fill="#010066" />
      <circle cx="6" cy="5.7" r="4" fill="#fc0" />
      <circle cx="7.2" cy="5.7" r="3.4" fill="#010066" />
      {star(10, 5.7, 2.6, '#fc0')}
    </>
  ),
  th: stripes('#a51931', '#f4f5f8', '#2d2a4a', '#2d2a4a', '#f4f5f8', '#a51931'),
  vi: (
    <>
      <rect width="30" height="20" fill="#da251d" />
      {star(15, 10.4, 6, '#ff0')}
    </>
  ),
  in: (
    <>
      {stripes('#f93', '#fff', '#128807')}
      <circle cx="15" cy="10" r="2.5" fill="none" stroke="#000080" strokeWidth=".7" />
      <path d="M15 7.5V12.5M12.5 10H17.5M13.2 8.2L16.8 11.8M16.8 8.2L13.2 11.8" stroke="#000080" strokeWidth=".4" />
    </>
  ),
  km: (
    <>
      {stripes('#032ea1', '#e00025', '#e00025', '#032ea1')}
      <path
        d="M9 13.6H21V12.4H19.6V9.4L18.6 7.6L17.6 9.4V11H16.6V8.4L15 5.6L13.4 8.4V11H12.4V9.4L11.4 7.6L10.4 9.4V12.4H9Z"
        fill="#fff"
      />
    </>
  ),
  br: (
    <>
      <rect width="30" height="20" fill="#009739" />
      <path d="M15 2L27.5 10L15 18L2.5 10Z" fill="#fedd00" />
      <circle cx="15" cy="10" r="4.4" fill="#012169" />
    </>
  ),
  pk: (
    <>
      <rect width="30" height="20" fill="#01411c" />
      <rect width="7.5" height="20" fill="#fff" />
      <circle cx="18.5" cy="10" r="5.4" fill="#fff" />
      <circle cx="20" cy="8.8" r="4.9" fill="#01411c" />
      {star(21.8, 6.8, 1.9, '#fff')}
    </>
  ),
  ph: (
    <>
      {stripes('#0038a8', '#ce1126')}
      <path d="M0 0L17 10L0 20Z" fill="#fff" />
      <circle cx="5.6" cy="10" r="2.4" fill="#fcd116" />
    </>
  ),
  bn: (
    <>
      <rect width="30" height="20" fill="#006a4e" />
      <circle cx="13.5" cy="10" r="6" fill="#f42a41" />
    </>
  )
}

const otherNames: Record<string, string> = {
  bd: 'bn',
  gb: 'en',
  hi: 'in',
  ta: 'in',
  zh: 'cn',
  'zh-hk': 'cn',
  pt: 'br',
  kh: 'km',
  my: 'ms',
  vn: 'vi',
  ur: 'pk',
  tl: 'ph'
}

/** The flag of a language or a country, or a globe. */
export function Flag({ of }: { of: string }) {
  const code = of.toLowerCase()
  const flag = flags[otherNames[code] ?? code]
  if (!flag) return <Icon name="language" size={30} />
  return (
    <svg className={styles.flag} viewBox="0 0 30 20" aria-hidden="true">
      {flag}
    </svg>
  )
}
