import { chatPage } from '../chatPage.ts'
import type { AddEndpoints } from '../site.ts'
import { webPage } from '../webPages.ts'

// Where the entries of the app's menus lead: the live chat, the shop, and the style sheet of the site's own pages.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/pages/chat', (context) => context.html(chatPage))

  site.get('/pages/shop', (context) =>
    context.html(
      webPage(
        'Fan shop',
        `<h1>Fan shop</h1>
<p>Caps, mugs and the lantern of the year. Everything ships within a day.</p>
<p><a href="whatsapp://send?phone=6281255501234">Order by message</a></p>`
      )
    )
  )

  site.get('/css/:file', (context) =>
    context.body('h1 { font-size: 22px; } th { text-align: start; } b { color: #f2b632; }', 200, {
      'Content-Type': 'text/css'
    })
  )
}

export default addEndpoints
