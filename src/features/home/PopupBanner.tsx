import { useEffect, useState } from 'react'
import { fileUrl } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { type PopupBanner as Banner, useHomeData } from './api.ts'
import { openBanner } from './openBanner.ts'
import styles from './PopupBanner.module.css'

/** Pages that have had their turn while the app runs: with the first data that arrive, or not at all. */
const offered = new Set<string>()

/** A promotion that the site lays over its home screen. */
export function PopupBanner() {
  const home = useHomeData()
  return home && <BannerOver page="home" offer={home.popupBanner} />
}

/** A promotion that the site lays over a page, once its data are there. */
export function BannerOver({ page, offer }: { page: string; offer: Banner | undefined }) {
  const t = useTranslate()
  const [banner, setBanner] = useState<Banner>()
  useEffect(() => {
    if (offered.has(page)) return
    offered.add(page)
    const address = offer && fileUrl(offer.image)
    if (!address) return
    // The window opens around a picture that is there already, or not at all.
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
          openBanner({ link: banner.url, promotion: '', title })
        }}
      >
        <Picture className={styles.picture} src={banner.image} alt={title} eager />
      </button>
    </Dialog>
  )
}
