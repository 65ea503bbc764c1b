import { readSiteConfiguration } from '@/services/database.ts'

// The start waits longest for this answer, so it is asked for before React is even evaluated: `main.tsx` imports
// this file first.

let early: Promise<unknown> | undefined = readSiteConfiguration()
early.catch(() => {})

export function siteConfiguration(): Promise<unknown> {
  const answer = early ?? readSiteConfiguration()
  early = undefined
  return answer
}
