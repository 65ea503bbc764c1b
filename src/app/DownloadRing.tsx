import { useTranslate } from '@/services/language.ts'
import styles from './DownloadRing.module.css'

/** `share` is the downloaded part, from 0 to 1. */
export function DownloadRing({ share }: { share: number }) {
  const t = useTranslate()
  const percent = Math.round(share * 100)
  const circle = { cx: 100, cy: 100, r: 85, pathLength: 100 }
  return (
    <div
      className={styles.ring}
      role="progressbar"
      aria-label={t('Downloading')}
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
    >
      <svg viewBox="0 0 200 200" aria-hidden="true">
        <circle {...circle} className={styles.track} />
        {percent > 0 && <circle {...circle} className={styles.downloaded} strokeDasharray={`${percent} 100`} />}
        {percent > 0 && <circle {...circle} r={78} className={styles.edge} strokeDasharray={`${percent} 100`} />}
      </svg>
      <strong>{percent} %</strong>
    </div>
  )
}
