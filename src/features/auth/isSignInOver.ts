import { isSessionLost } from '@/core/envelope.ts'
import { SiteError } from '@/services/siteErrors.ts'

const locked = /\b(locked|blocked|suspended|terkunci|dikunci|diblokir)\b/i
const warning = /\b(will|before|akan|sebelum)\b/i

/**
 * Whether the site has ended a sign-in between the password and the last step: the session has expired, or the PIN is
 * locked. Further codes are then useless. A warning that the next mistake locks the PIN does not count.
 */
export const isSignInOver = (failure: unknown): failure is SiteError =>
  failure instanceof SiteError &&
  (isSessionLost(failure.status, failure.message) || (locked.test(failure.message) && !warning.test(failure.message)))
