import type { JsonRecord } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import type { Change } from './site/pendingChanges.ts'

/** An error with a message for the player. */
export class SiteError extends Error {
  readonly text: UiText
  readonly status: number
  /** Further errors of a form, or what the player can do. */
  readonly details: UiText[]
  /** The response body: some errors have a code or data that says what to do next. */
  readonly response: JsonRecord
  /** The site has given no reason, so `text` is a general message. */
  readonly isUnexplained: boolean

  constructor(
    text: UiText,
    { status = 0, details = [] as UiText[], response = {} as JsonRecord, isUnexplained = false } = {}
  ) {
    super(typeof text === 'string' ? text : text.literal)
    this.text = text
    this.status = status
    this.details = details
    this.response = response
    this.isUnexplained = isUnexplained
  }

  /** Whether `text` is the site's own message, and not one of the app. */
  get isFromSite(): boolean {
    return typeof this.text !== 'string'
  }
}

/** A page or a dialog already shows this error to the player. */
export class HandledError extends SiteError {}

/** The session that made the request has ended, so its result is dropped. */
export class SessionLost extends HandledError {
  /** The request was pending when the session ended. Otherwise the site has refused it, or it was not sent. */
  readonly mayHaveArrived: boolean

  constructor(mayHaveArrived = false) {
    super('Session Expired')
    this.mayHaveArrived = mayHaveArrived
  }
}

/** The request may have reached the site, but there is no response, or it is unreadable. */
export class NoResponse extends SiteError {}

/** The site has not responded in time. */
export class ResponseTimeout extends NoResponse {}

/** The request has not reached the site. */
export class NoConnection extends SiteError {
  constructor() {
    super('Please check your network connectivity and try again')
  }
}

/** The site may have carried out the change, but does not say so. The message tells the player what to do. */
export class UnclearOutcome extends SiteError {
  /** The player's name for the change, such as "Withdrawal". */
  readonly title?: UiText

  /** `reason` is the message of the site, if there is one. */
  constructor(
    { title, ifUnclear }: Pick<Change, 'title' | 'ifUnclear'>,
    status: number,
    response: JsonRecord = {},
    reason = ''
  ) {
    super(reason === '' ? ifUnclear : { literal: reason }, {
      status,
      response,
      details: reason === '' ? [] : [ifUnclear]
    })
    this.title = title
  }

  withAdvice(ifUnclear: UiText): UnclearOutcome {
    return new UnclearOutcome({ ...this, ifUnclear }, this.status, this.response, this.isFromSite ? this.message : '')
  }
}

/** Replaces the message of an error for which the site gives no reason: `site.send(...).catch(fallbackMessage('...'))`. */
export const fallbackMessage =
  (text: UiText) =>
  (failure: SiteError): never => {
    throw failure.isUnexplained ? new SiteError(text, { ...failure, isUnexplained: false }) : failure
  }
