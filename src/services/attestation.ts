import { brand } from '@/core/brand.ts'
import { onPhone } from './platform.ts'

// The phone's word that this is the app that was installed, and not somebody who talks like it.

let started: Promise<void> | undefined

/** Undefined where the brand does without, or the phone cannot vouch for the app. */
export async function attestation(): Promise<string | undefined> {
  if (!onPhone || !brand.attestation) return undefined
  const { FirebaseAppCheck } = await import('@capacitor-firebase/app-check')
  started ??= FirebaseAppCheck.initialize({ isTokenAutoRefreshEnabled: true })
  const answer = await started.then(() => FirebaseAppCheck.getToken()).catch(() => undefined)
  if (!answer) console.warn('The phone does not vouch for the app')
  return answer?.token
}
