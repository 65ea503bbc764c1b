/** Returns false if the phone does not allow it. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copyByCommand(text)
  }
}

/** Older web views deny all pages the Clipboard API: https://crbug.com/1271620 */
function copyByCommand(text: string): boolean {
  let copied = false
  const fillClipboard = (event: ClipboardEvent) => {
    event.preventDefault()
    event.clipboardData?.setData('text/plain', text)
    copied = true
  }
  document.addEventListener('copy', fillClipboard)
  document.execCommand('copy')
  document.removeEventListener('copy', fillClipboard)
  return copied
}
