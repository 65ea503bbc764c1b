import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useSignedIn } from '@/services/session.ts'
import styles from './JoinJackpot.module.css'
import { Jackpot } from './panels/Jackpot.tsx'

/** A tap on this jackpot takes visitors to the registration. */
export function JoinJackpot() {
  const t = useTranslate()
  const signedIn = useSignedIn()
  return (
    <Jackpot variant="picture">
      {!signedIn && (
        <button type="button" className={styles.tap} aria-label={t('Join')} onClick={() => openPage('register')} />
      )}
    </Jackpot>
  )
}
