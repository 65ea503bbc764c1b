import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { Button } from '@/ui/Button.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Page } from '@/ui/Page.tsx'
import styles from './TutorialPage.module.css'
import { UserGuide } from './UserGuide.tsx'

const coins = {
  IDRT: [
    { title: 'tutoHeaderIdrt1', texts: ['tutoIRDTContent1'] },
    { title: 'tutoHeaderIdrt2', texts: ['tutoIRDTContent2', 'tutoIRDTContent3'] }
  ],
  USDT: [
    { title: 'tutoHeaderUsdt1', texts: ['tutoUSDTContent1'] },
    { title: 'tutoHeaderUsdt2', texts: ['tutoUSDTContent2', 'tutoUSDTContent3'] }
  ]
} as const

const steps = [
  { icon: 'funds', title: 'step1', text: 'stepDesc1' },
  { icon: 'copy', title: 'step2', text: 'stepDesc2' },
  { icon: 'telegram', title: 'step3', text: 'stepDesc3' },
  { icon: 'success', title: 'step4', text: 'stepDesc4' }
] as const

export default function TutorialPage() {
  const t = useTranslate()
  const [coin, setCoin] = useState<keyof typeof coins>('IDRT')
  return (
    <Page colours="deposit" title={t('Tutorials')}>
      <div className={styles.coins}>
        {(['IDRT', 'USDT'] as const).map((name) => (
          <button
            key={name}
            type="button"
            aria-pressed={name === coin}
            className={styles.coin}
            onClick={() => setCoin(name)}
          >
            <BankLogo kind="ewallet" code={name.toLowerCase()} name={name} />
          </button>
        ))}
      </div>
      {coins[coin].map(({ title, texts }) => (
        <section key={title} className={styles.section}>
          <h2>{t(title)}</h2>
          {texts.map((text) => (
            <p key={text}>{t(text)}</p>
          ))}
        </section>
      ))}
      <UserGuide />
      <section className={`card ${styles.steps}`}>
        <h2>{t('depositIdrtHint')}</h2>
        <ol className={styles.list}>
          {steps.map(({ icon, title, text }) => (
            <li key={title}>
              <IconCircle icon={icon} size={44} />
              <strong>{t(title)}</strong>
              <p>{t(text)}</p>
            </li>
          ))}
        </ol>
        <Button onClick={() => openPage('deposit')}>{t('stepTutoDepoBtn')}</Button>
      </section>
    </Page>
  )
}
