// The site writes its letters as plain text or as HTML, and does not say which.

export const isHtml = (content: string): boolean => /<[^>]+>|&[a-zA-Z]+;/.test(content)

/** The words of a letter, without what dresses them. */
export function htmlToText(content: string): string {
  if (!isHtml(content)) return content
  // Nothing in such a document runs or is loaded.
  const page = new DOMParser().parseFromString(
    content.replace(/<(?=\/?(p|div|li|tr|td|h\d|br)\b)/gi, ' <'),
    'text/html'
  )
  for (const unseen of page.querySelectorAll('script, style, title')) unseen.remove()
  return page.body.textContent?.trim() ?? ''
}
