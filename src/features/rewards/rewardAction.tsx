import { useIsMutating, useMutation } from '@tanstack/react-query'
import { isUnexplainedServerError, messageOf } from '@/core/envelope.ts'
import { filled, isEmpty, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { HandledError, NoResponse, SiteError } from '@/services/site.ts'
import { refreshRewards, reloadRewards } from './api.ts'
import { RewardResultDialog } from './checkIn/RewardResultDialog.tsx'
import { AccountVerificationDialog } from './delivery/AccountVerificationDialog.tsx'
import type { Programme } from './programmes.ts'
import { openDialog } from './RewardsDialog.tsx'

interface Options {
  /** While an action with this name is pending, no other can start, even if the dialog was closed and opened again. */
  name: string
  programme: Programme
  /** If the response is lost: opens what shows whether the action has worked. Absent if the page below shows it. */
  showOutcome?: () => void
  /** Runs before an error is shown, but not if the player only has to verify a contact first. */
  onError?: () => void
}

/** Runs an action and shows its error. Then fetches all data of the rewards centre again, also after an error. */
export function useRewardAction<Input extends unknown[]>(
  act: (...input: Input) => Promise<void>,
  { name, programme, showOutcome, onError }: Options
) {
  const mutationKey = ['rewards', name]
  const { mutateAsync } = useMutation({
    mutationKey,
    networkMode: 'always',
    mutationFn: (input: Input) =>
      act(...input).then(refreshRewards, (failure) => {
        if (needsVerification(failure)) openDialog(AccountVerificationDialog, {})
        else {
          onError?.()
          if (mayHaveWorked(failure)) openDialog(RewardResultDialog, { programme, error: outcomeUnknown, showOutcome })
          else showRewardError(programme, failure)
        }
        // If the action may have worked, hide the old data: they look as if nothing had happened.
        return mayHaveWorked(failure) ? reloadRewards() : refreshRewards()
      })
  })
  const busy = useIsMutating({ mutationKey }) > 0
  const run = async (...input: Input): Promise<void> => {
    if (queryClient.isMutating({ mutationKey }) === 0) await mutateAsync(input)
  }
  return { run, busy }
}

/** With the error 10001 the site requires a verified e-mail address or phone number. */
const needsVerification = (failure: unknown) =>
  failure instanceof SiteError && text(failure.response.error_code) === '10001'

const outcomeUnknown =
  'The site did not respond. Your request may have arrived all the same: please check before you send it again.'

/** If the response is unreadable, or has neither a status nor a message, the request may have worked. */
function mayHaveWorked(failure: unknown): boolean {
  if (failure instanceof NoResponse) return failure.mayHaveArrived
  if (!(failure instanceof SiteError)) return false
  const { status, response } = failure
  if (status >= 500) return isUnexplainedServerError(response, status)
  return status >= 200 && status <= 299 && isEmpty(filled(response.s, response.status, messageOf(response)))
}

const loadingFailed = 'Failed to load data!'

export function showRewardError(programme: Programme, failure: unknown): void {
  if (failure instanceof HandledError) return
  if (!(failure instanceof SiteError)) console.error(failure)
  const reason = failure instanceof SiteError ? failure.text : loadingFailed
  // `site.get()` falls back to a message about loading. Some claims are GET requests, but load nothing.
  openDialog(RewardResultDialog, { programme, error: reason === loadingFailed ? 'An error occurred' : reason })
}
