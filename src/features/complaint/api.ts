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

/** Gives what the site says to it. An answer without a word is none. */
export const sendComplaint = ({ name, email, subject, message, captcha }: Complaint): Promise<string> =>
  site.send(
    'submit-complainform',
    {
      complaint_name: name,
      complaint_email: email,
      complaint_subject: subject,
      complaint_message: message,
      captcha
    },
    (response) => messageOf(response) || undefined
  )

/**
 * Whether the site has a player of this name or address. It answers new players: `true` means that nobody has it. Without
 * an answer the site decides when it reads the complaint.
 */
const isKnown = (path: string, field: string) => (value: string) =>
  queryClient.fetchQuery({
    queryKey: [path, value],
    staleTime: 60_000,
    queryFn: () =>
      site.sendRaw(path, toFormData({ [field]: value })).then(
        (free) => replyText(free) !== 'true',
        () => true
      )
  })

export const isUserName = isKnown('checkUserNameAvailability', 'user_name')
export const isEmail = isKnown('checkExistingEmail', 'email')
