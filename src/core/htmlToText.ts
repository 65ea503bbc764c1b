// Messages of the site are plain text or HTML, and no field says which.

export const isHtml = (content: string): boolean => /<[^>]+>|&[a-zA-Z]+;/.test(content)

export function htmlToText(content: string): string {
  if (!isHtml(content)) return content.trim()
  // `DOMParser` runs no scripts and loads no files. The spaces keep the words of two paragraphs apart.
  const page = new DOMParser().parseFromString(
    content.replace(/<(?=\/?(p|div|li|tr|td|h\d|br)\b)/gi, ' <'),
    'text/html'
  )
  for (const invisible of page.querySelectorAll('script, style, title')) invisible.remove()
  return page.body.textContent?.trim() ?? ''
}
