import { useEffect, useState } from 'react'
import { fileUrl } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { type PopupBanner as Banner, useHomeData } from './api.ts'
import { openBanner } from './openBanner.ts'
import styles from './PopupBanner.module.css'

/** Once while the app runs: with the first home data that arrive, or not at all. */
let offered = false

/** A promotion that the site lays over its home screen. */
export function PopupBanner() {
  const t = useTranslate()
  const home = useHomeData()
  const [banner, setBanner] = useState<Banner>()
  useEffect(() => {
    if (!home || offered) return
    offered = true
    const address = home.popupBanner && fileUrl(home.popupBanner.image)
    if (!address) return
    // The window opens around a picture that is there already, or not at all.
    const picture = new Image()
    picture.src = address
    picture.decode().then(
      () => setBanner(home.popupBanner),
      () => {}
    )
  }, [home])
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
