import type { ReactNode } from 'react'
import styles from './Scene.module.css'

// Drawings for pages that show only a message. They use the colours of the theme.

function gear(x: number, y: number, size: number, teeth: number): string {
  const steps = teeth * 4
  const points = Array.from({ length: steps }, (_, step) => {
    const reach = step % 4 < 2 ? size : size * 0.78
    const angle = ((step + (step % 2 ? 0.2 : -0.2)) / steps) * 2 * Math.PI
    return `${(x + reach * Math.cos(angle)).toFixed(1)} ${(y + reach * Math.sin(angle)).toFixed(1)}`
  })
  const hole = size * 0.34
  return `M${points.join('L')}Z M${x - hole} ${y}a${hole} ${hole} 0 1 0 ${2 * hole} 0a${hole} ${hole} 0 1 0 ${-2 * hole} 0Z`
}

const scenes = {
  maintenance: (
    <>
      <path className={`${styles.accent} ${styles.turn}`} d={gear(84, 72, 36, 10)} fillRule="evenodd" />
      <path className={`${styles.solid} ${styles.turnBack}`} d={gear(131, 104, 22, 8)} fillRule="evenodd" />
    </>
  ),
  offline: (
    <>
      <path className={styles.line} d="M8 112C44 112 30 78 60 78M192 112c-36 0-22-34-52-34" />
      <g className={styles.apart}>
        <rect className={styles.accent} x="54" y="62" width="30" height="32" rx="8" />
        <path className={styles.line} d="M86 71h9M86 85h9" />
      </g>
      <rect className={styles.solid} x="116" y="60" width="32" height="36" rx="10" />
      <path className={styles.spark} d="M105 48v-14M94 52l-8-10M116 52l8-10M105 108v14M94 104l-8 10M116 104l8 10" />
    </>
  ),
  update: (
    <>
      <rect className={styles.solid} x="66" y="14" width="68" height="122" rx="14" />
      <rect className={styles.hollow} x="72" y="24" width="56" height="98" rx="6" />
      <path className={`${styles.arrow} ${styles.bob}`} d="M100 44v38M84 68l16 16 16-16" />
      <path className={styles.arrow} d="M84 102h32" />
    </>
  ),
  gone: (
    <>
      <path
        className={styles.faint}
        d="M28 112h44a11 11 0 0 0 0-22 17 17 0 0 0-33-2 12 12 0 0 0-11 24zM136 60h34a9 9 0 0 0 0-18 14 14 0 0 0-27-1 10 10 0 0 0-7 19z"
      />
      <g className={styles.bob}>
        <path
          className={styles.accent}
          d="M100 12a36 36 0 0 1 36 36c0 22-20 36-27 52H91c-7-16-27-30-27-52a36 36 0 0 1 36-36z"
        />
        <path
          className={styles.hollow}
          d="M100 12c11 8 15 22 15 36 0 22-8 36-11 52h-8c-3-16-11-30-11-52 0-14 4-28 15-36z"
        />
        <path className={styles.thin} d="M92 100l2 14M108 100l-2 14" />
        <rect className={styles.solid} x="90" y="114" width="20" height="14" rx="4" />
      </g>
    </>
  ),
  lost: (
    <>
      <path className={styles.line} d="M126 96l30 30" />
      <circle className={styles.lens} cx="98" cy="66" r="40" />
      <circle className={styles.solid} cx="84" cy="60" r="5" />
      <circle className={styles.solid} cx="112" cy="60" r="5" />
      <path className={styles.thin} d="M86 84c7-7 17-7 24 0" />
    </>
  )
} satisfies Record<string, ReactNode>

export function Scene({ name }: { name: keyof typeof scenes }) {
  return (
    <svg className={styles.scene} viewBox="0 0 200 150" aria-hidden="true">
      <circle className={styles.background} cx="100" cy="74" r="72" />
      {scenes[name]}
    </svg>
  )
}
