import { readSiteConfiguration } from '@/services/database.ts'

// The start waits longest for this response. So `main.tsx` imports this file first, and the request goes out before
// React is evaluated.

let earlyResponse: Promise<unknown> | undefined = readSiteConfiguration()
earlyResponse.catch(() => {})

export function siteConfiguration(): Promise<unknown> {
  const response = earlyResponse ?? readSiteConfiguration()
  earlyResponse = undefined
  return response
}
