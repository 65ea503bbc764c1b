import { useQuery } from '@tanstack/react-query'
import { useConfiguration, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { appInfo } from '@/services/phone/appInfo.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Picture } from '@/ui/Picture.tsx'
import styles from './HomeFooter.module.css'
import { PaymentLogos } from './panels/PaymentLogos.tsx'

const colours: Colours = { label: 'colorAppVersionText', line: 'colorInfoCenterSectionText' }

export function HomeFooter() {
  const t = useTranslate()
  const { settings, footerPaymentLogos } = useSiteRecord()
  const remote = useConfiguration((state) => state.remote)
  const { data: app } = useQuery({ queryKey: ['app'], queryFn: appInfo, staleTime: Number.POSITIVE_INFINITY })
  const name = settings?.webTitle ?? ''
  const logo = remote?.agentLogoOnPlatformInfo
    ? settings?.websiteLogo_mobile && `/ImageFile/${settings.websiteLogo_mobile}`
    : remote && `/images/${remote.merchant}/platform-logo.png`
  return (
    <footer {...colourProps('footer', colours)} className={styles.footer}>
      {remote?.showMerchantLogo && (
        <>
          <p className={styles.hint}>{t('dashboardPlatformHint')}</p>
          <Picture
            className={styles.logo}
            src={logo}
            alt={name}
            fallback={<strong className={styles.name}>{name}</strong>}
          />
        </>
      )}
      {footerPaymentLogos.length > 0 && (
        <>
          <p className={styles.hint}>{t('dashboardPaymentHint')}</p>
          <PaymentLogos logos={footerPaymentLogos} />
        </>
      )}
      <p className={styles.rights}>
        © {new Date().getFullYear()} {name && `${name}. `}
        {t('All rights reserved.')} v{app?.version}
      </p>
    </footer>
  )
}
