import { useState } from 'react'
import { fileUrl } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { savePicture } from '@/services/phone/savePicture.ts'
import { Amount } from '@/ui/Amount.tsx'
import { BankLogo } from '@/ui/BankLogo.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { PictureDialog } from '@/ui/PictureDialog.tsx'
import { Status } from '@/ui/Status.tsx'
import styles from './AccountDetails.module.css'
import { FeeAmount } from './FeeAmount.tsx'
import { kinds, type SiteAccount } from './siteAccounts.ts'

export function AccountDetails({ account }: { account: SiteAccount }) {
  const t = useTranslate()
  const { kind, name, logo, holder, number, offline, limits, fee, subsidy, subsidyAvailable, picture } = account
  const isPhone = kind === 'phoneCredit' || kind === 'topUp'
  const address = fileUrl(picture)
  const title = t('QR code of {name}', { name })
  const [large, setLarge] = useState(false)
  return (
    <section className={`card ${styles.details}`}>
      <header className={styles.header}>
        <BankLogo kind={kinds[kind].logos} code={logo} name="" />
        <h2>{name}</h2>
        <Status tone={offline ? 'error' : 'success'}>{t(offline ? 'Offline' : 'Online')}</Status>
      </header>
      <DetailList>
        <Detail label={t(kinds[kind].number)} copy={number}>
          {number || t('contackToCS')}
        </Detail>
        {!isPhone && (
          <Detail label={t(kind === 'crypto' ? 'cryptoAccName' : 'bankAccName')} copy={holder}>
            {holder || t('depositSupport')}
          </Detail>
        )}
      </DetailList>
      {address && (
        <div className={styles.qr}>
          <button type="button" onClick={() => setLarge(true)}>
            <Picture src={picture} alt={title} className={styles.picture} eager />
          </button>
          <PictureDialog open={large} onClose={() => setLarge(false)} src={picture} alt={title} />
          <Button variant="secondary" onClick={() => void savePicture(address)}>
            <Icon name="save" size={18} />
            {t('Download Image')}
          </Button>
        </div>
      )}
      <DetailList>
        <Detail label={t('mindeposit')}>
          <Amount value={limits.min} currency />
        </Detail>
        {limits.max && (
          <Detail label={t('maxdeposit')}>
            <Amount value={limits.max} currency />
          </Detail>
        )}
        <Detail label={t('bankTransactionComm')}>{fee.value > 0 ? <FeeAmount fee={fee} /> : t('None')}</Detail>
        <Detail label={t('bankSubsidies')} note={subsidy.value > 0 && subsidyAvailable && t('available')}>
          {subsidy.value > 0 ? <FeeAmount fee={subsidy} /> : t('None')}
        </Detail>
      </DetailList>
    </section>
  )
}
