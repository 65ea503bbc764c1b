/**
 * An external page that the app shows in a frame. Links and `go(address)` ask the app first, as navigations of a native
 * web view do. Without the app, they open as usual.
 */
export const webPage = (title: string, body: string): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0; padding: 1.25rem; font: 16px/1.6 system-ui, sans-serif; color: #1c2430; }
  a { color: #2450b8; }
  button { min-height: 2.75rem; padding: 0 1.25rem; border: 0; border-radius: 8px; background: #2450b8; color: #fff; font: inherit; }
</style>
<script>
  const go = (address) => {
    const wantsTo = new URL(address, location.href).href
    if (parent === window) location.href = wantsTo
    else parent.postMessage({ wantsTo }, '*')
  }
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]')
    if (!link || event.defaultPrevented) return
    event.preventDefault()
    go(link.href)
  })
</script>
${body}
</html>`

const escapeHtml = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;')
