import { useState } from 'react'
import { useAction } from '@/ui/useAction.ts'
import { useFormBackup } from '@/ui/useFormBackup.ts'
import { findPromotion, type Offers, type Promotion } from './promotions.ts'

export type PromotionChoice = ReturnType<typeof usePromotion>

/**
 * The promotion for a deposit. Do not send the form while `searching`: the promotion would be missing. Once the site, or
 * the bank, takes none, the choice is dropped for good: the player would not expect it to come back.
 */
export function usePromotion({ allowed, running }: Offers, bankTakesIt = true) {
  const [promotion, choose] = useState<Promotion>()
  if (promotion && (!allowed || running || !bankTakesIt)) choose(undefined)
  useFormBackup('promotion', () => promotion, choose)
  const { run: find, busy: searching } = useAction(
    async (code: string, listed?: Promotion) => {
      const found = await findPromotion(code)
      // The list has more details, but not always the id, for which the code stands in.
      return listed ? { ...listed, id: found.id === found.code ? listed.id : found.id } : found
    },
    choose,
    'warning'
  )
  return { promotion, choose, find, searching }
}
