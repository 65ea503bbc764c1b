import { useState } from 'react'
import { showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { useFormBackup } from '@/ui/useFormBackup.ts'
import { findPromotion, type Offers, type Promotion } from './promotions.ts'

export type PromotionChoice = ReturnType<typeof usePromotion>

/**
 * The promotion for a deposit. Do not send the form while `searching`: the promotion would be missing. If the site no longer
 * offers the promotion, or not for another bank, the choice is cleared and does not come back by itself.
 */
export function usePromotion({ allowed, running, list }: Offers, bankAllowsIt = true) {
  const [choice, setChoice] = useState<{ promotion?: Promotion; isListed?: boolean; removed?: Promotion }>({})
  const { promotion, isListed, removed } = choice
  const mayChoose = allowed && !running && bankAllowsIt
  const isInList = (promotion: Promotion) => list.some(({ code }) => code === promotion.code)
  // A promotion with a secret code is in no list.
  const isOffered = (promotion: Promotion) => mayChoose && (!isListed || isInList(promotion))
  if (promotion && !isOffered(promotion)) setChoice({ removed: promotion })
  const choose = (promotion?: Promotion) => setChoice(promotion ? { promotion, isListed: isInList(promotion) } : {})
  useFormBackup('promotion', () => promotion && choice, setChoice)
  // The text in the field for a code. Undefined until the player opens the field.
  const [code, setCode] = useState<string>()
  useFormBackup('promotion code', () => code || undefined, setCode)
  const [remindedCode, setRemindedCode] = useState<string>()
  const { run: find, busy: searching } = useAction(
    async (code: string, listed?: Promotion) => {
      const found = await findPromotion(code)
      // The list has more details, but the response has the id. If the response lacks it, its `id` equals its `code`.
      return listed ? { ...listed, id: found.id === found.code ? listed.id : found.id } : found
    },
    choose,
    { tone: 'warning' }
  )
  /** Call this before sending the deposit. If a typed code has not been applied, shows a reminder and returns true. */
  const remindOfCode = (): boolean => {
    if (!code || promotion || !mayChoose) return false
    setRemindedCode(code)
    showFirstError()
    return true
  }
  const showsReminder = code !== undefined && code === remindedCode
  return { promotion, removed, choose, find, searching, code, setCode, remindOfCode, showsReminder }
}
