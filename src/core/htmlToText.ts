import { text } from './read.ts'

// Texts of the site are plain or HTML, and no field says which.

export const isHtml = (content: string): boolean => /<[^>]+>|&#?\w+;/.test(content)

export function htmlToText(content: string): string {
  if (!isHtml(content)) return content.trim()
  // `DOMParser` runs no scripts and loads no files. The spaces keep the words of two lines or cells apart.
  const page = new DOMParser().parseFromString(
    content.replace(/<(?=\/?(p|div|section|blockquote|pre|li|d[dt]|t[dhr]|h[1-6r]|br)\b)/gi, ' <'),
    'text/html'
  )
  for (const invisible of page.querySelectorAll('script, style, title')) invisible.remove()
  return page.body.textContent?.trim() ?? ''
}

/** Reads HTML. An editor may leave `<p><br></p>` of a text that is deleted: that counts as empty. */
export function readHtml(value: unknown): string {
  const html = text(value)
  return htmlToText(html) !== '' || /<(img|video|iframe)\b/i.test(html) ? html : ''
}

/** Reads a title, or another text of one line. */
export const plainText = (value: unknown): string => htmlToText(text(value))
