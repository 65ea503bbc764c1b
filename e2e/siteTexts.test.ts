import { expect, hold, test } from './journey.ts'

const columns = ['Bronze', '25,000', '1,250,000', '3.00', '100%', '1.5%', '0.8%', '250,000,000']

/** A text as it comes out of an editor for a wide page with a white background. */
const text = `
  <p>Join today. <a href="#syarat%20khusus">The terms</a> <a href="/pages/about">Who we are</a></p>
  <table style="table-layout: fixed"><tr>${columns.map((column) => `<td style="padding: 0 5.4pt">${column}</td>`).join('')}</tr></table>
  <p><span style="color: #000">Pasted black</span> <span style="color: #ff0">Yellow</span></p>
  <div style="background: #fff">A white box</div>
  <div style="background: linear-gradient(#fff, #eee)">A pale box</div>
  <div class="no-background" style="background: #fff">No box</div>
  <p><img src="/files/banners/welcome.png" alt="Wide" style="width: 600px; height: 100px"></p>
  <p><img src="/files/banners/welcome.png" alt="Low" height="40"></p>
  <div style="height: 20px; overflow: hidden">This line was chosen for a wide page and is three on a phone, up to the last&nbsp;word.</div>
  <p>Code: <input readonly value="BONUS100"></p>
  <p style="margin-left: 108pt; text-indent: -108pt"><b>Period:</b> from the first to the last day of each month.</p>
  <div style="position: relative; height: 0; padding-bottom: 56.25%"><iframe
    src="https://www.youtube.com/embed/demo" style="position: absolute; width: 100%; height: 100%"></iframe></div>
  <p><a href="/promotion">Below the video</a></p>
  ${'<p>More about it.</p>'.repeat(30)}
  <p><a name="syarat khusus"></a>Special terms</p>`

test('a promotion that was written for a wide page can be read to its end', async ({ page }) => {
  await page.route('https://www.youtube.com/**', (route) => route.fulfill({ body: 'A video' }))
  await page.route('**/promotion', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({
      json: { data: { banners: [{ ...data.banners[0], name: 'Bonus &amp; Cashback <b>50%</b>', description: text }] } }
    })
  })
  await page.goto('/#/promotions')
  await page.getByRole('main').getByRole('button', { name: 'Bonus & Cashback 50%' }).tap()
  const promotion = page.getByRole('dialog')
  const colourOf = (words: string) => promotion.getByText(words).evaluate((element) => getComputedStyle(element).color)

  // The table is wider than the dialog, which keeps its width. Amounts stay on one line.
  const amount = promotion.getByText('250,000,000')
  await expect(amount).not.toBeInViewport()
  await amount.scrollIntoViewIfNeeded()
  await expect(amount).toBeInViewport({ ratio: 1 })
  expect((await amount.boundingBox())?.height).toBeLessThan(40)
  expect((await promotion.boundingBox())?.width).toBeLessThan(360)

  const usual = await colourOf('Join today.')
  expect(await colourOf('Pasted black')).toBe(usual)
  expect(await colourOf('Yellow')).toBe('rgb(255, 255, 0)')
  expect(await colourOf('A white box')).not.toBe(usual)
  expect(await colourOf('A pale box')).not.toBe(usual)
  expect(await colourOf('No box')).toBe(usual)

  const shapeOf = async (name: string) => {
    const { width = 0, height = 0 } = (await promotion.getByRole('img', { name }).boundingBox()) ?? {}
    return { height, ratio: width / height }
  }
  const [wide, low] = [await shapeOf('Wide'), await shapeOf('Low')]
  expect(low.height).toBe(40)
  expect(wide.ratio).toBeCloseTo(low.ratio, 1)
  await expect(promotion.getByText('Code: BONUS100')).toBeVisible()
  const heights = await promotion
    .getByText('up to the last word')
    .evaluate(({ clientHeight, scrollHeight }) => ({ clientHeight, scrollHeight }))
  expect(heights.clientHeight).toBe(heights.scrollHeight)

  const hanging = promotion.getByText('Period:')
  await hanging.scrollIntoViewIfNeeded()
  await expect(hanging).toBeInViewport({ ratio: 1 })
  for (const name of ['Watch this video full screen', 'Below the video'])
    await promotion.getByRole('link', { name }).tap({ trial: true })

  await promotion.getByRole('link', { name: 'Who we are' }).tap()
  await expect(
    page.frameLocator('iframe[title=DemoPlay]').getByRole('heading', { name: 'About DemoPlay' })
  ).toBeVisible()
  await page.getByRole('region', { name: 'DemoPlay' }).getByRole('button', { name: 'Close' }).tap()

  const place = promotion.getByText('Special terms')
  await expect(place).not.toBeInViewport()
  await promotion.getByRole('link', { name: 'The terms' }).tap()
  await expect(place).toBeInViewport({ ratio: 1 })
})

test('on a slow line, a page of the site can be read before its style sheet is there', async ({ page, demoSite }) => {
  await demoSite.set({
    look: 'pellam/1',
    site: { website_contents: { custom_menu_mobile: '<p style="color: #000">Pasted black</p>' } }
  })
  const sendStyleSheet = await hold(page, '**/css/*.css')
  await page.goto('/#/customPage')
  const text = page.getByText('Pasted black')
  await expect(text).toHaveCSS('color', 'rgb(255, 255, 255)')
  const styled = page.waitForResponse('**/css/*.css')
  sendStyleSheet()
  await styled
  await expect(text).toHaveCSS('color', 'rgb(255, 255, 255)')
})
