import { bilingual } from '../indonesian.ts'

export interface Section {
  title: string
  text: string
}

/** Takes each text in English and Indonesian. The app replaces "AppName" by the name of the site. */
export const section = (title: [string, string], text: [string, string]): Section => ({
  title: bilingual(...title),
  text: bilingual(...text)
})
