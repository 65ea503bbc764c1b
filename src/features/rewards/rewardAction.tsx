import { useIsMutating, useMutation } from '@tanstack/react-query'
import { text } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { refresh } from '@/services/refresh.ts'
import { SiteError, UnclearOutcome } from '@/services/siteErrors.ts'
import { isHandled } from '@/ui/useAction.ts'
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

/** Runs an action and shows its error. The action has ended when the new data are there, also after an error. */
export function useRewardAction<Input extends unknown[]>(
  act: (...input: Input) => Promise<void>,
  { name, programme, showOutcome, onError }: Options
) {
  const mutationKey = ['rewards', name]
  const { mutateAsync } = useMutation({
    mutationKey,
    networkMode: 'always',
    mutationFn: (input: Input) =>
      act(...input)
        .catch((failure) => {
          if (needsVerification(failure)) return openDialog(AccountVerificationDialog, {})
          onError?.()
          showRewardError(programme, failure, failure instanceof UnclearOutcome ? showOutcome : undefined)
        })
        .then(refresh)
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

export function showRewardError(programme: Programme, failure: unknown, showOutcome?: () => void): void {
  if (isHandled(failure)) return
  if (!(failure instanceof SiteError)) console.error(failure)
  const hasReason = failure instanceof SiteError && !failure.isUnexplained
  const errors: UiText[] = hasReason ? [failure.text, ...failure.details] : ['An error occurred']
  const title = failure instanceof UnclearOutcome ? failure.title : undefined
  openDialog(RewardResultDialog, { programme, errors, title, showOutcome })
}
