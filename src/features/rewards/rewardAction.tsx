import { text } from '@/core/read.ts'
import { SessionLost, SiteError } from '@/services/site.ts'
import { useAction } from '@/ui/useAction.ts'
import { AccountVerificationDialog } from './AccountVerificationDialog.tsx'
import { refreshRewards } from './api.ts'
import type { Programme } from './programmes.ts'
import { RewardResultDialog } from './RewardResultDialog.tsx'
import { openDialog } from './RewardsDialog.tsx'

/** The site gives this to nobody who has not proved a contact. */
const needsProof = (failure: unknown) => failure instanceof SiteError && text(failure.answer.error_code) === '10001'

/**
 * Claims, spins or buys something. Why it did not work is said, and whatever came of it, the screen then shows what the
 * site has. Who has to prove a contact first does that over the dialog that is open, and goes on there; any other
 * refusal closes it, if it gives `onRefused`.
 */
export function useRewardAction<Input extends unknown[]>(
  programme: Programme,
  act: (...input: Input) => Promise<void>,
  onRefused?: () => void
) {
  return useAction(async (...input: Input) => {
    try {
      await act(...input)
    } catch (failure) {
      if (needsProof(failure)) openDialog(AccountVerificationDialog, {})
      else {
        onRefused?.()
        tellRefusal(programme, failure)
      }
    } finally {
      await refreshRewards()
    }
  })
}

const unexplained = 'Failed to load data!'

function tellRefusal(programme: Programme, failure: unknown): void {
  if (failure instanceof SessionLost) return
  if (!(failure instanceof SiteError)) console.error(failure)
  const told = failure instanceof SiteError ? failure.text : unexplained
  // Some of what is done here is a question to the site, but not to the player.
  const error = told === unexplained ? 'An error occurred' : told
  openDialog(RewardResultDialog, { programme, error })
}
