import { brand } from '@/core/brand.ts'
import { onPhone } from './platform.ts'

let started: Promise<void> | undefined

/**
 * A token with which the phone proves that a request comes from the genuine app. Undefined if the brand does not use
 * it, or if the phone cannot provide one.
 */
export async function attestation(): Promise<string | undefined> {
  if (!onPhone || !brand.attestation) return undefined
  const { FirebaseAppCheck } = await import('@capacitor-firebase/app-check')
  started ??= FirebaseAppCheck.initialize({ isTokenAutoRefreshEnabled: true })
  const result = await started.then(() => FirebaseAppCheck.getToken()).catch(() => undefined)
  if (!result) console.warn('The phone provides no attestation token')
  return result?.token
}
