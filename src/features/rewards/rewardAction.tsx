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
  /** Names the action. While it is pending, it can't be started again, also if its dialog was closed and opened anew. */
  name: string
  programme: Programme
  /** If the response is lost: opens what shows whether the action has worked. Absent if the page below shows it. */
  showOutcome?: () => void
  /** Runs before an error is shown, but not if the player only has to prove a contact first. */
  onError?: () => void
}

/** Claims, spins, buys or sends something. Afterwards the rewards centre shows what the site has, whatever came of it. */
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
        if (needsProof(failure)) openDialog(AccountVerificationDialog, {})
        else {
          onError?.()
          if (mayHaveWorked(failure)) openDialog(RewardResultDialog, { programme, error: unanswered, showOutcome })
          else showRewardError(programme, failure)
        }
        // An old list would say that nothing has happened.
        return mayHaveWorked(failure) ? reloadRewards() : refreshRewards()
      })
  })
  const busy = useIsMutating({ mutationKey }) > 0
  const run = async (...input: Input): Promise<void> => {
    if (queryClient.isMutating({ mutationKey }) === 0) await mutateAsync(input)
  }
  return { run, busy }
}

/** The site gives nothing to players who have not proved a contact. */
const needsProof = (failure: unknown) => failure instanceof SiteError && text(failure.response.error_code) === '10001'

const unanswered =
  'The site did not respond. Your request may have arrived all the same: please check before you send it again.'

/** If the response is unreadable, or says neither yes nor no, nobody knows what became of the request. */
function mayHaveWorked(failure: unknown): boolean {
  if (failure instanceof NoResponse) return failure.mayHaveArrived
  if (!(failure instanceof SiteError)) return false
  const { status, response } = failure
  if (status >= 500) return isUnexplainedServerError(response, status)
  return status >= 200 && status <= 299 && isEmpty(filled(response.s, response.status, messageOf(response)))
}

const unexplained = 'Failed to load data!'

export function showRewardError(programme: Programme, failure: unknown): void {
  if (failure instanceof HandledError) return
  if (!(failure instanceof SiteError)) console.error(failure)
  const reason = failure instanceof SiteError ? failure.text : unexplained
  // Some claims are GET requests, but the player has not loaded anything.
  openDialog(RewardResultDialog, { programme, error: reason === unexplained ? 'An error occurred' : reason })
}
