import { chatPage } from '../chatPage.ts'
import type { AddEndpoints } from '../site.ts'
import { webPage } from '../webPages.ts'

// The external pages of the site, and the style sheet for its texts.

const pages: Record<string, [title: string, text: string]> = {
  about: [
    'About DemoPlay',
    `<p>Twelve years of fair play, one wallet for every game, and people who answer at night.</p>
<p><a href="/pages/licence">Our licence</a></p>
<p><a href="tel:0215550123">Call us</a></p>`
  ],
  licence: ['Licence', '<p>DemoPlay is a demo site. Nobody can win or lose anything here.</p>'],
  shop: [
    'Fan shop',
    `<p>Caps, mugs and the lantern of the year. Everything ships within a day.</p>
<p><a href="whatsapp://send?phone=6281255501234">Order by message</a></p>`
  ]
}

const addEndpoints: AddEndpoints = (server) => {
  server.get('/pages/chat', (context) => context.html(chatPage))

  for (const [name, [title, text]] of Object.entries(pages)) {
    server.get(`/pages/${name}`, (context) => context.html(webPage(title, `<h1>${title}</h1>${text}`)))
  }

  server.get('/css/:file', (context) =>
    context.body('h1 { font-size: 22px; } th { text-align: start; } b { color: #f2b632; }', 200, {
      'Content-Type': 'text/css'
    })
  )
}

export default addEndpoints
