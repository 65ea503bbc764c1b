import { flag, type JsonRecord, record, text } from './read.ts'

/** The signed-in player, from the site's profile response. */
export interface Player {
  userName: string
  firstName: string
  email: string
  mobile: string
  agentId: string
  memberLevel: string
  emailSubscription: boolean
  isActivatedReferral: boolean
  secondPinOn: boolean
  passwordPattern: string
  /** The raw data of the response. Fields that only one feature needs are read from here. */
  json: JsonRecord
}

/** Undefined if the response has a message, which is then an error, or no player. */
export function readPlayer(value: unknown): Player | undefined {
  const response = record(value)
  const data = record(response.data)
  const user = record(data.User)
  if (text(response.message) !== '' || text(user.user_name) === '') return undefined
  return {
    userName: text(user.user_name),
    firstName: text(user.first_name),
    email: text(user.email),
    mobile: text(user.mobile),
    agentId: text(user.agent_id),
    memberLevel: text(user.member_level),
    emailSubscription: text(user.is_email_subscription) === '1',
    isActivatedReferral: flag(data.is_activated_referral),
    secondPinOn: flag(data.is_2nd_pin_on),
    passwordPattern: text(data.pwd_regex),
    json: data
  }
}

/** Whether the site has generated the user name from its agent id. The player must replace such a name. */
export function isGeneratedName(userName: string, agentId: string): boolean {
  return agentId !== '' && userName.toLowerCase().includes(agentId.toLowerCase())
}
