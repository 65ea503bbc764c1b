import { type ChangeEvent, type CompositionEvent, useRef, useState } from 'react'

interface Edited {
  text: string
  cursor: number
}

/** How a field corrects what the player types. */
export interface Correction {
  /** Removes what cannot be part of the value. */
  clean: (text: string) => string
  maxLength?: number
  /** The text to show after an edit, if that takes more than `clean`. The player has inserted `typed` before the cursor. */
  edit?: (text: string, cursor: number, typed: string) => Edited
}

/**
 * Cleans the text on both sides of the cursor, which stays between them. So the player can insert a word with a space of its
 * own. If the text gets too long, what was typed last is cut, as with the browser's own `maxLength`.
 */
function cleanAround(
  text: string,
  cursor: number,
  { clean, maxLength = Number.POSITIVE_INFINITY }: Correction
): Edited {
  const after = clean(text.slice(cursor)).slice(0, maxLength)
  const before = clean(text.slice(0, cursor)).slice(0, maxLength - after.length)
  return { text: before + after, cursor: before.length }
}

/** The number of characters at the start of a list that are the same in another one. */
function countSame(chars: string[], others: string[]): number {
  const first = chars.findIndex((char, index) => char !== others[index])
  return first < 0 ? chars.length : first
}

/**
 * Edits a text that a keyboard has composed since it was `old`. Only the difference counts, as if it were typed one character
 * after another: the keyboard may take older text for a part of the word.
 */
export function editComposed(text: string, old: string, edit: Required<Correction>['edit']): Edited {
  const [chars, oldChars] = [text.split(''), old.split('')]
  const start = countSame(chars, oldChars)
  const end = text.length - countSame(chars.slice(start).reverse(), oldChars.slice(start).reverse())
  // The first character replaces the removed text in one step: without its first digit, "50,000" would become "0".
  const [first = '', ...others] = text.slice(start, end)
  return others.reduce(
    ({ text, cursor }, char) => edit(text.slice(0, cursor) + char + text.slice(cursor), cursor + char.length, char),
    edit(text.slice(0, start) + first + text.slice(end), start + first.length, first)
  )
}

/**
 * The props of an input that corrects what the player types. The form gets the corrected value at once. The input shows it
 * as soon as the word is finished: the keyboards of phones compose words, and insert a word again if the page changes it
 * before.
 */
export function useTyping(value: string, onChange: (value: string) => void, correction: Correction) {
  // The text in the input while it has the focus, and the value that the form has for this text.
  const [draft, setDraft] = useState({ text: '', value: '' })
  const [isCut, setIsCut] = useState(false)
  const shown = draft.value === value ? draft.text : value
  /** Only while a keyboard composes a word. */
  const textBeforeWord = useRef<string>(undefined)

  /** `typed` is missing if a keyboard composes a word. */
  const read = (input: HTMLInputElement, isFinished: boolean, typed?: string) => {
    const { clean, edit } = correction
    const text = input.value
    const cursor = input.selectionStart ?? text.length
    const correct = edit ?? ((text: string, cursor: number) => cleanAround(text, cursor, correction))
    // A keyboard can take up a finished word again without a new `compositionstart`.
    const before = textBeforeWord.current ?? shown
    textBeforeWord.current = isFinished ? undefined : before
    const edited = typed === undefined ? editComposed(text, before, correct) : correct(text, cursor, typed)
    if (isFinished && edited.text !== text) {
      input.value = edited.text
      // A new value moves the cursor to the end. An input for e-mail addresses does not let the page move the cursor.
      if (input.selectionStart !== null) input.setSelectionRange(edited.cursor, edited.cursor)
    }
    const next = clean(edited.text)
    setDraft({ text: input.value, value: next })
    setIsCut((isCut && value !== '') || edited.text.length < text.length)
    if (next !== value) onChange(next)
  }
  return {
    /** A part of what the player has typed is missing in the value. */
    isCut: isCut && value !== '',
    props: {
      value: shown,
      onChange: ({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
        const { isComposing, data } = nativeEvent as InputEvent
        if (isComposing) read(target, false)
        else read(target, true, data ?? '')
      },
      onCompositionEnd: ({ currentTarget }: CompositionEvent<HTMLInputElement>) => read(currentTarget, true)
    },
    /** Shows the value. Call this when the input loses the focus. */
    endTyping: () => setDraft({ text: '', value: '' })
  }
}
