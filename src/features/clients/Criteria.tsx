import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './clients.module.css'

export function Criteria({ items }: { items: TextKey[] }) {
  const t = useTranslate()
  return (
    <div className={styles.criteria}>
      <p>{t('Here are the criteria of password input:')}</p>
      <ul>
        {items.map((text) => (
          <li key={text}>
            <Icon name="check" size={16} />
            {t(text)}
          </li>
        ))}
      </ul>
    </div>
  )
}
