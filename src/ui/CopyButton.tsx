import { useTranslate } from '@/services/language.ts'
import { copyText } from '@/services/phone/clipboard.ts'
import { showToast } from '@/services/popups.ts'
import { IconButton } from './IconButton.tsx'

interface Props {
  text: string
  /** Names the text for screen readers. */
  label: string
}

export function CopyButton({ text, label }: Props) {
  const t = useTranslate()
  const copy = async () =>
    showToast((await copyText(text)) ? 'Copied to clipboard' : 'This phone does not allow copying')
  return <IconButton icon="copy" size={18} label={t('Copy: {label}', { label })} onClick={() => void copy()} />
}
