import type { CSSProperties } from 'react'
import styles from './Confetti.module.css'

const colours = ['#ffd600', '#ff4f8b', '#7a4dff', '#00d5ee', '#5fd98f', '#ff8b3c']

/** The golden angle, 2.4 rad, spreads the pieces evenly without random numbers. */
const pieces = Array.from({ length: 36 }, (_, index) => {
  const angle = index * 2.4
  const distance = 70 + ((index * 53) % 110)
  return {
    '--x': `${Math.round(Math.cos(angle) * distance)}px`,
    '--y': `${Math.round(Math.sin(angle) * distance * 0.8 - 60)}px`,
    '--turn': `${(index * 137) % 720}deg`,
    '--delay': `${(index % 6) * 18}ms`,
    '--colour': colours[index % colours.length]
  } as CSSProperties
})

/** Bursts once from the centre of its container. */
export const Confetti = () => (
  <span className={styles.confetti} aria-hidden>
    {pieces.map((style) => (
      <span key={style['--turn' as keyof CSSProperties]} className={styles.piece} style={style} />
    ))}
  </span>
)
