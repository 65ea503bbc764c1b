import { messageOf, replyText } from '@/core/envelope.ts'
import { queryClient } from '@/services/queryClient.ts'
import { site, toFormData } from '@/services/site.ts'

interface Complaint {
  name: string
  email: string
  subject: string
  message: string
  captcha: string
}

/** Resolves to the site's message. A response without one is an error. */
export const sendComplaint = ({ name, email, subject, message, captcha }: Complaint): Promise<string> =>
  site.send(
    'submit-complainform',
    {
      complaint_name: name.trim(),
      complaint_email: email,
      complaint_subject: subject,
      complaint_message: message,
      captcha
    },
    (response) => messageOf(response) || undefined,
    { success: 'stated' }
  )

/**
 * Whether the site has a player with this name or e-mail address. The endpoints are those of the registration: `true`
 * means that the value is free. If the request fails, the value is accepted, and the site checks the complaint itself.
 */
const isKnown = (path: string, field: string) => (value: string) =>
  queryClient.fetchQuery({
    queryKey: [path, value],
    staleTime: 60_000,
    queryFn: () =>
      site.sendRaw(path, toFormData({ [field]: value })).then(
        (isFree) => replyText(isFree) !== 'true',
        () => true
      )
  })

export const isKnownUserName = isKnown('checkUserNameAvailability', 'user_name')
export const isKnownEmail = isKnown('checkExistingEmail', 'email')
