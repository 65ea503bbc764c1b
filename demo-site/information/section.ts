import { say } from '../indonesian.ts'

/** A question with its answer, or a rule with its title. */
export interface Section {
  title: string
  text: string
}

/** Each text in English and in Indonesian. The app puts the site's own name where "AppName" stands. */
export const section = (title: [string, string], text: [string, string]): Section => ({
  title: say(...title),
  text: say(...text)
})
