import { useState } from 'react'
import { isHtml } from '@/core/htmlToText.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { PictureDialog } from '@/ui/PictureDialog.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import type { InboxItem } from './api.ts'
import styles from './InboxItemBody.module.css'

export const InboxItemBody = ({ item: { content, attachment } }: { item: InboxItem }) => (
  <div className={styles.body}>
    {isHtml(content) ? <SiteHtml html={content} /> : <p className={styles.plain}>{content}</p>}
    {attachment && <Attachment name={attachment} />}
  </div>
)

/** Encodes the characters that would end the path or make it invalid: "10% bonus #2.png". */
const attachmentPath = (name: string) =>
  `/mail_attachments/${name.replace(/[#?]|%(?![\da-f]{2})/gi, encodeURIComponent)}`

/** Only pictures can be opened in the app. */
function Attachment({ name }: { name: string }) {
  const t = useTranslate()
  const [open, setOpen] = useState(false)
  const label = (
    <>
      <Icon name="attachment" size={18} />
      <span>{name}</span>
    </>
  )
  if (!/\.(jpe?g|png|webp|gif)$/i.test(name)) {
    return (
      <p className={styles.attachment}>
        {label}
        <small>{t('This kind of file does not open in the app.')}</small>
      </p>
    )
  }
  return (
    <>
      <button type="button" className={styles.attachment} onClick={() => setOpen(true)}>
        {label}
        <Icon name="gallery" size={18} />
      </button>
      <PictureDialog open={open} onClose={() => setOpen(false)} src={attachmentPath(name)} alt={name} />
    </>
  )
}
