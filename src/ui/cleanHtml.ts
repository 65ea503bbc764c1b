import DOMPurify from 'dompurify'

/** What is left of the site's HTML once nothing in it can act. */
export const cleanHtml = (html: string): string =>
  DOMPurify.sanitize(html, { FORBID_TAGS: ['form', 'input', 'button', 'textarea', 'select'] })
