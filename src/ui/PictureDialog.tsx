import { Dialog } from './Dialog.tsx'
import { Picture } from './Picture.tsx'
import styles from './PictureDialog.module.css'

interface Props {
  open: boolean
  onClose: () => void
  /** As `Picture` takes it. */
  src: string
  /** What the picture says. It stands above it, too. */
  alt: string
}

/** One picture as large as the screen allows. */
export const PictureDialog = ({ open, onClose, src, alt }: Props) => (
  <Dialog open={open} onClose={onClose} title={alt} colours="picture">
    <Picture src={src} alt={alt} className={styles.picture} eager />
  </Dialog>
)
