import { flag, type JsonRecord, record, text } from './read.ts'

/** The signed-in player, as the site's profile answer tells. */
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
  /** The data of the answer itself, from which a feature reads what only it needs. */
  json: JsonRecord
}

/** Undefined when the answer carries a message, or no player. */
export function readPlayer(value: unknown): Player | undefined {
  const answer = record(value)
  const data = record(answer.data)
  const user = record(data.User)
  if (text(answer.message) !== '' || text(user.user_name) === '') return undefined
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

/** A name that the site has made up from its own id, which the player must replace. */
export function isGeneratedName(userName: string, agentId: string): boolean {
  return agentId !== '' && userName.toLowerCase().includes(agentId.toLowerCase())
}
