import { queryOptions } from '@tanstack/react-query'
import { record } from '@/core/read.ts'
import { fetchCsrfToken } from './site/siteRequest.ts'
import { site } from './site.ts'

/** The site's data for the registration form. Some sites send their countries nowhere else. */
export const registrationData = queryOptions({
  queryKey: ['register'],
  meta: { isOneTime: true },
  // The response contains a token for the current cookie session.
  staleTime: 0,
  queryFn: async () => {
    await fetchCsrfToken()
    return site.get('register', ({ data }) => record(data), undefined, { success: 'data' })
  }
})
