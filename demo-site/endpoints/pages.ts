import type { AddEndpoints } from '../site.ts'
import { webPage } from '../webPages.ts'

// Pages that belong to somebody else; the app shows them in a window of their own.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/pages/about', (context) =>
    context.html(
      webPage(
        'About DemoPlay',
        `<h1>About DemoPlay</h1>
<p>Twelve years of fair play, one wallet for every game, and people who answer at night.</p>
<p><a href="/pages/licence">Our licence</a></p>
<p><a href="tel:0215550123">Call us</a></p>`
      )
    )
  )

  site.get('/pages/licence', (context) =>
    context.html(
      webPage('Licence', '<h1>Licence</h1><p>DemoPlay is a stand-in. Nobody can win or lose anything here.</p>')
    )
  )
}

export default addEndpoints
