/*
 * Builds the HTML of a page that shows the settings of the demo site as radio buttons and plain
 * buttons, with the app in a frame beside them. controlPage draws the current state of the world
 * it is given. The inline script posts each change to `/demo` and reloads the frame if the app has
 * to start again. Most sections come from controls(), so a setting added there appears without a
 * change here; the theme picker and the reset button are written out by hand. The page is put
 * together anew on each call, but the theme swatches are computed once and shared by all worlds.
 */
import { readFileSync } from 'node:fs'
import { merchants } from '../src/core/merchants.ts'
import { record, text } from '../src/core/read.ts'
import { accentVariables } from '../src/theme/accents.ts'
import { pageColours } from '../src/theme/colour.ts'
import { controls } from './controls.ts'
import { allPlayers, demoCode, demoPassword } from './players.ts'
import { themeNumbers, type World } from './world.ts'

/**
 * Below 64rem the frame is hidden and a fixed link to the app takes its place; above, it is the
 * other way round. The border counts towards the size of the frame, so 384 by 824 pixels leave the
 * app a screen of 360 by 800. The radio buttons of the themes are made transparent instead of
 * being removed with `display: none`, which would take them out of reach of the keyboard.
 */
const style = `
  * { box-sizing: border-box; margin: 0; }
  body { display: grid; grid-template-columns: minmax(0, 1fr); min-height: 100vh; background: #f3f4fa; color: #171a2e; font: 15px/1.5 Montserrat, system-ui, sans-serif; }
  main { display: grid; align-content: start; gap: 28px; max-width: 60rem; padding: 32px clamp(16px, 4vw, 48px) 96px; }
  header { display: grid; gap: 12px; justify-items: start; }
  header img { height: 48px; margin-left: -6px; }
  h1 { font-size: 1.75rem; line-height: 1.2; letter-spacing: -.02em; }
  h2 { margin-bottom: 12px; font-size: 1.0625rem; }
  p { max-width: 38rem; color: #555b78; }
  .narrow { position: fixed; inset: auto 16px 16px; z-index: 1; padding: 14px; border-radius: 16px; background: #4326d4; box-shadow: 0 8px 28px #1c1e3a66; color: #fff; font-weight: 600; text-align: center; text-decoration: none; }
  section { padding: 22px; border-radius: 20px; background: #fff; box-shadow: 0 1px 2px #1c1e3a14, 0 8px 28px #1c1e3a0d; }
  fieldset { display: grid; grid-template-columns: repeat(auto-fill, minmax(15rem, 1fr)); gap: 8px; padding: 0; border: 0; }
  label { display: flex; gap: 10px; align-items: center; min-height: 48px; padding: 8px 14px; border: 1px solid #dcdfee; border-radius: 12px; cursor: pointer; }
  label:has(:checked) { border-color: #4326d4; background: #f1eeff; box-shadow: inset 0 0 0 1px #4326d4; font-weight: 600; }
  input { flex: none; width: 18px; height: 18px; accent-color: #4326d4; }
  /* The list fades out at the bottom to show that it scrolls. */
  .themes { display: grid; gap: 2px; max-height: 25rem; margin-top: 12px; padding-bottom: 48px; overflow: auto; mask: linear-gradient(#000 calc(100% - 64px), #0000); }
  .family { display: flex; flex-wrap: wrap; align-items: center; }
  .family > span { flex: 0 0 6rem; font-weight: 600; text-transform: capitalize; }
  .family div { display: flex; flex: 1 1 15rem; flex-wrap: wrap; }
  .family label { position: relative; justify-content: center; width: 44px; min-height: 44px; padding: 0; border: 0; border-radius: 50%; background: none; box-shadow: none; }
  .family i { display: grid; place-items: center; width: 34px; height: 34px; border-radius: 50%; box-shadow: inset 0 0 0 1px #0003; color: #fff; font: 700 12px/1 system-ui; text-shadow: 0 0 3px #000, 0 0 2px #000; }
  .family :checked + i { outline: 3px solid #4326d4; outline-offset: 2px; }
  .family :focus-visible + i { outline: 3px solid #f0a01a; outline-offset: 2px; }
  .family input { position: absolute; opacity: 0; }
  table { width: 100%; margin-top: 12px; border-collapse: collapse; }
  td { padding: 9px 0; border-top: 1px solid #eceef6; }
  td:first-child { padding-right: 16px; width: 1%; }
  code { padding: 2px 8px; border-radius: 7px; background: #eceaff; color: #2f1a9e; font: 600 14px ui-monospace, monospace; }
  footer { display: flex; flex-wrap: wrap; gap: 12px; }
  button { flex: 1 1 15rem; min-height: 48px; padding: 0 22px; border: 0; border-radius: 12px; background: #171a2e; color: #fff; font: inherit; font-weight: 600; cursor: pointer; }
  aside { display: none; }
  @media (min-width: 64rem) {
    body { grid-template-columns: minmax(0, 1fr) 27rem; }
    main { justify-self: end; }
    .narrow { display: none; }
    aside { position: sticky; top: 0; display: grid; place-items: center; height: 100vh; background: radial-gradient(circle at 50% 40%, #e6e2ff, #f3f4fa 70%); }
    iframe { width: 384px; height: min(824px, 100vh - 32px); border: 12px solid #0c0d18; border-radius: 44px; background: #0c0d18; box-shadow: 0 30px 70px #1c1e3a59, 0 0 0 2px #3a3d5c; }
  }`

/**
 * One listener serves all radio buttons, because their change events bubble up to the window;
 * `name` is the setting and `value` the choice. The request is awaited before the frame reloads,
 * or the app could start with the old state. `offsetWidth` is 0 while the frame is hidden, and
 * then it isn't reloaded. After a reset this page reloads too, since its checked buttons would be
 * out of date. A new setting that the app reads only at its start must be added to `needReload`.
 * The script has to stand after the elements that it looks up.
 */
const script = `
  const phone = document.querySelector('iframe')
  // The app reads these at its start. Other changes take effect on the open page.
  const needReload = ['situation', 'look', 'release', 'tournament', 'reset']
  const change = async (changes) => {
    await fetch('/demo', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(changes) })
    if (phone.offsetWidth && needReload.some((name) => name in changes)) phone.contentWindow.location.replace('/')
    if (changes.reset) location.reload()
  }
  addEventListener('change', ({ target }) => change({ [target.name]: target.value }))
  for (const button of document.querySelectorAll('button')) button.onclick = () => change({ [button.name]: true })`

/**
 * The keys of `options` are the values sent to `/demo`, and their texts are the labels. The shared
 * `name` makes the radio buttons one group. If `chosen` isn't among the keys, as with an empty
 * string for a control without `chosen`, none is checked.
 */
const choices = (name: string, options: Record<string, string>, chosen: string) =>
  `<fieldset>${Object.entries(options)
    .map(
      ([value, label]) =>
        `<label><input type="radio" name="${name}" value="${value}" ${value === chosen ? 'checked' : ''}>${label}</label>`
    )
    .join('')}</fieldset>`

/**
 * The path is resolved from this module, so the working directory doesn't matter. A file that is
 * missing or isn't valid JSON throws.
 */
const paletteOf = (file: string) =>
  record(JSON.parse(readFileSync(new URL(`../src/theme/${file}.json`, import.meta.url), 'utf8')))

/** A small picture of a theme, with its app bar, accent and background. */
function swatch(merchant: string, theme: number): string {
  // `colorPallet` is spelled this way in the theme files, so the key must stay as it is.
  const own = record(paletteOf(`families/${merchant}/${theme}`).colorPallet)
  // The family's own colours are spread last and win over the preset with the same number. Colours
  // that the family doesn't set come from the preset.
  const palette = { ...paletteOf(`presets/${theme}`), ...own }
  // The accent is calculated by the theme code under `src/theme` rather than read from the
  // palette. The Map gives access to the resulting pairs by name.
  const accent = new Map(accentVariables(pageColours(palette), palette)).get('--accent')
  // A stop at 0 is moved up to the one before it, which gives hard edges instead of a blend: the
  // app bar fills the top 32%, the accent the part down to 64%, and the background the rest.
  return `linear-gradient(${text(palette.colorAppBar)} 32%, ${accent} 0 64%, ${text(palette.colorAppBgOne)} 0)`
}

/**
 * Kept until the process ends, so edited theme files show here only after a restart.
 */
let swatches: Record<string, string> | undefined
/**
 * Reads two files for each theme, one of the family and one preset. The keys have the form
 * `merchant/theme`, which themePicker uses to look them up.
 */
const allSwatches = () =>
  Object.fromEntries(
    merchants.flatMap((merchant) =>
      (themeNumbers[merchant] ?? []).map((theme) => [`${merchant}/${theme}`, swatch(merchant, theme)])
    )
  )

/**
 * Shows one row for each merchant, with a round radio button for each of its themes. All of them
 * share the name `look`, so they form one group across the rows, and a choice sets merchant and
 * theme together.
 */
function themePicker(world: World): string {
  // Runs on the first call only. If a theme file can't be read, nothing is stored, and the next
  // call tries again.
  swatches ??= allSwatches()
  const families = merchants.map((merchant) => {
    // A merchant without theme numbers still gets its row, but an empty one.
    const themes = (themeNumbers[merchant] ?? []).map((theme) => {
      // Serves both as the key of the swatch and as the value sent to `/demo`, so its form has to
      // match the keys in allSwatches.
      const id = `${merchant}/${theme}`
      // Merchant and theme are compared together, because the number alone doesn't tell which
      // family's theme is meant.
      const chosen = id === `${world.merchant}/${world.theme}` ? 'checked' : ''
      return `<label title="${merchant}, theme ${theme}"><input type="radio" name="look" value="${id}" aria-label="${merchant}, theme ${theme}" ${chosen}><i style="background:${swatches?.[id]}">${theme}</i></label>`
    })
    return `<div class="family"><span>${merchant}</span><div>${themes.join('')}</div></div>`
  })
  return `<div class="themes">${families.join('')}</div>`
}

/** The situation of the whole site comes first. */
const sortedControls = () =>
  controls().toSorted((one, other) => Number(other.name === 'situation') - Number(one.name === 'situation'))

/** The page on which developers and testers change the state of the demo site, with the app next to it. */
export const controlPage = (world: World): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>The demo site</title>
<link rel="icon" href="data:,">
<style>${style}</style>
<main>
  <header>
    <img src="/files/ImageFile/logo.png" alt="DemoPlay">
    <h1>The demo site</h1>
    <p>It replaces the real site with players, money and games of its own. Changes take effect in the app at once. The app starts in Indonesian; its menu has other languages.</p>
    <a class="narrow" href="/">Open the app</a>
  </header>
  <section>
    <h2>Sign in as</h2>
    <p>The password is always <code>${demoPassword}</code>, every PIN and every code <code>${demoCode}</code>.</p>
    <table>${allPlayers(world)
      .filter(({ description }) => description)
      .map(({ userName, description }) => `<tr><td><code>${userName}</code></td><td>${description}</td></tr>`)
      .join('')}</table>
  </section>
  <section>
    <h2>Theme</h2>
    <p>Each family of sites has a home screen of its own, and themes to choose from.</p>
    ${themePicker(world)}
  </section>
  ${sortedControls()
    .map(({ name, title, options, chosen }) =>
      options ? `<section><h2>${title}</h2>${choices(name, options, chosen?.(world) ?? '')}</section>` : ''
    )
    .join('')}
  <footer>
    ${controls()
      .map(({ name, title, options }) => (options ? '' : `<button type="button" name="${name}">${title}</button>`))
      .join('')}
    <button type="button" name="reset">Reset the site</button>
  </footer>
</main>
<aside><iframe src="/" title="The app" loading="lazy"></iframe></aside>
<script>${script}</script>
</html>`
