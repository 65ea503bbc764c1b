import { Dialog } from './Dialog.tsx'
import { Picture } from './Picture.tsx'
import styles from './PictureDialog.module.css'

interface Props {
  open: boolean
  onClose: () => void
  src: string
  /** Also the title of the dialog. */
  alt: string
}

export const PictureDialog = ({ open, onClose, src, alt }: Props) => (
  <Dialog open={open} onClose={onClose} title={alt} colours="picture">
    <Picture src={src} alt={alt} className={styles.picture} eager />
  </Dialog>
)
