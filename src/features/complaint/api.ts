import { messageOf } from '@/core/envelope.ts'
import { checkEmail, checkUserName } from '@/features/auth/credentials.ts'
import { site } from '@/services/site.ts'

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
    {
      title: 'ComplaintForm',
      success: 'stated',
      ifUnclear: 'The site did not confirm this. If you get no reply within a day, please write to us again.'
    }
  )

/** The site knows the names and e-mail addresses that are not free. If it does not respond, it checks the complaint itself. */
export const isKnownUserName = async (userName: string) => (await checkUserName(userName)) !== 'true'
export const isKnownEmail = async (email: string) => (await checkEmail(email)) !== 'true'
