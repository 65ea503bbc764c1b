import type { CSSProperties } from 'react'
import styles from './Confetti.module.css'

const colours = ['#ffd600', '#ff4f8b', '#7a4dff', '#00d5ee', '#5fd98f', '#ff8b3c']

/** Spread like the seeds of a sunflower, so that no two fly alike and none has to be drawn by lot. */
const pieces = Array.from({ length: 36 }, (_, index) => {
  const angle = index * 2.4
  const far = 70 + ((index * 53) % 110)
  return {
    '--x': `${Math.round(Math.cos(angle) * far)}px`,
    '--y': `${Math.round(Math.sin(angle) * far * 0.8 - 60)}px`,
    '--turn': `${(index * 137) % 720}deg`,
    '--delay': `${(index % 6) * 18}ms`,
    '--colour': colours[index % colours.length]
  } as CSSProperties
})

/** Bursts once out of the middle of what it lies in. */
export const Confetti = () => (
  <span className={styles.confetti} aria-hidden>
    {pieces.map((style) => (
      <span key={style['--turn' as keyof CSSProperties]} className={styles.piece} style={style} />
    ))}
  </span>
)
