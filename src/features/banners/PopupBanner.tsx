import { useEffect, useState } from 'react'
import { fileUrl } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { onNextPlayer } from '@/services/session.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Picture } from '@/ui/Picture.tsx'
import type { PopupPromotion } from './banners.ts'
import { openBanner } from './openBanner.ts'
import styles from './PopupBanner.module.css'

/** Pages that have shown their banner or had none. They do not show another one until the app restarts. */
const offered = new Set<string>()
onNextPlayer(() => offered.clear())

interface Props {
  page: 'home' | 'deposit' | 'withdraw'
  offer: PopupPromotion | undefined
}

/** A promotion in a dialog over a page. The page renders this component when it has its data. */
export function PopupBanner({ page, offer }: Props) {
  const t = useTranslate()
  const [banner, setBanner] = useState<PopupPromotion>()
  useEffect(() => {
    if (offered.has(page)) return
    offered.add(page)
    const address = offer && fileUrl(offer.picture)
    if (!address) return
    // Load the picture first. If it fails, the dialog does not open.
    const picture = new Image()
    picture.src = address
    picture.decode().then(
      () => setBanner(offer),
      () => {}
    )
  }, [page, offer])
  const close = () => setBanner(undefined)

  if (!banner) return null
  const title = banner.title || t('Promos')
  return (
    <Dialog open onClose={close} title={title}>
      <button
        type="button"
        className={styles.banner}
        onClick={() => {
          close()
          openBanner({ link: banner.link, promotion: '', title })
        }}
      >
        <Picture className={styles.picture} src={banner.picture} alt={title} eager />
      </button>
    </Dialog>
  )
}
