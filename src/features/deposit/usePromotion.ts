import { useState } from 'react'
import { useAction } from '@/ui/useAction.ts'
import { useFormBackup } from '@/ui/useFormBackup.ts'
import { findPromotion, type Promotion } from './promotions.ts'

export type PromotionChoice = ReturnType<typeof usePromotion>

/** The promotion that a deposit takes along. One that is sent while the site still looks for it would go without. */
export function usePromotion() {
  const [promotion, choose] = useState<Promotion>()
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
