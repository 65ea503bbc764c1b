import '@fontsource/montserrat/latin-500.css'
import '@fontsource/montserrat/latin-700.css'
import '@fontsource/montserrat/latin-900.css'
import '@fontsource/montserrat/vietnamese-500.css'
import '@fontsource/montserrat/vietnamese-700.css'
import '@fontsource/montserrat/vietnamese-900.css'
import styles from './shared.module.css'

/** The rewards centre has colours and a font of its own, the same on every site. */
export const shared = styles
