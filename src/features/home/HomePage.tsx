import { useSite } from '../../services/configuration.ts'
import { useTranslate } from '../../services/language.ts'

export default function HomePage() {
  const t = useTranslate()
  const { announcement } = useSite()
  return (
    <>
      <h1>{t('MenuHome')}</h1>
      <p>{announcement}</p>
    </>
  )
}
