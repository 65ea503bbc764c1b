import styles from './WebPage.module.css'

interface Props {
  address: string
  title: string
}

/** Another site inside the app, without any access to it. */
export const WebPage = ({ address, title }: Props) => (
  <iframe
    className={styles.page}
    src={address}
    title={title}
    sandbox="allow-scripts allow-forms allow-popups allow-same-origin"
    allow="autoplay; fullscreen"
  />
)
