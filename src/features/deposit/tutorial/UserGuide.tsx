import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Carousel } from '@/ui/Carousel.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './UserGuide.module.css'

const steps = [
  { title: 'stepTutoTitle1', text: 'stepTutoDesc1', picture: '/assets/images/guide_imgs/Pintu-1.png' },
  { title: 'stepTutoTitle2', text: 'stepTutoDesc2' },
  { title: 'stepTutoTitle3', text: 'stepTutoDesc3' },
  { title: 'stepTutoTitle4', text: 'stepTutoDesc4' },
  { title: 'stepTutoTitle5', text: 'stepTutoDesc5' },
  { title: 'stepTutoTitle6', text: 'stepTutoDesc6' },
  { title: 'stepTutoTitle7', text: 'stepTutoDesc7' },
  { title: 'stepTutoTitle8', text: 'stepTutoDesc8' },
  { title: 'stepTutoTitle9', text: 'stepTutoDesc9' },
  { title: 'stepTutoTitle10', text: 'stepTutoDesc10' },
  { title: 'stepTutoTitle11', text: 'stepTutoDesc11' }
] as const

/** Explains how to buy coins at the exchange that the site recommends. */
export function UserGuide() {
  const t = useTranslate()
  const [open, setOpen] = useState(false)
  return (
    <section className={`card ${styles.exchange}`}>
      <h2>{t('exchange')}</h2>
      <strong className={styles.name}>Pintu</strong>
      <Button variant="secondary" onClick={() => setOpen(true)}>
        {t('Quick Guide')}
      </Button>
      <small>{t('**Free transfers between Pintu users')}</small>
      <Dialog open={open} onClose={() => setOpen(false)} title={t('User Guide')}>
        <Carousel label={t('User Guide')} loop dots arrows>
          {steps.map(({ title, text, ...step }, index) => (
            <article key={title} className={styles.step}>
              <h3>{t(title)}</h3>
              <small>{t('Step {step} / {total}', { step: index + 1, total: steps.length })}</small>
              <p>{t(text)}</p>
              {'picture' in step && (
                <Picture src={step.picture} alt="" className={styles.picture} fallback={<span />} />
              )}
            </article>
          ))}
        </Carousel>
      </Dialog>
    </section>
  )
}
