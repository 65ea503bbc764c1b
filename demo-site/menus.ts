// What the site adds to the app's menus: moving pictures, and a page that it has written.

export const eventPage = `<h1>Lantern Festival</h1>
<p>From 1 to 15 March every lantern hides a gift. <b>Three lanterns a day</b> are yours, ten more for each deposit.</p>
<table>
  <tr><th>Lantern</th><th>Gift</th></tr>
  <tr><td>Red</td><td>IDR 25,000</td></tr>
  <tr><td>Gold</td><td>IDR 250,000</td></tr>
  <tr><td>Jade</td><td>One in ten thousand: IDR 50,000,000</td></tr>
</table>
<p><a href="/pages/about">Who are we?</a></p>`

/**
 * The content of each SVG by file name, drawn for a canvas of 48 by 48 units. The motion is part
 * of the drawing, so it needs no script. In an animation with `keyTimes`, these must be as many as
 * the `values`: the gift has five of each, so it shakes for the first 0.24 of its 3 s, which is
 * 0.72 s, and then rests until the next round.
 */
const drawings: Record<string, string> = {
  'live_game_icon.gif': `<circle cx="24" cy="24" r="7" fill="#ff4d4d"/>
    <g fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round">
      <path d="M13 13a15.6 15.6 0 0 0 0 22M35 13a15.6 15.6 0 0 1 0 22"><animate attributeName="opacity" values=".2;1;.2" dur="1.6s" repeatCount="indefinite"/></path>
      <path d="M7 7a24 24 0 0 0 0 34M41 7a24 24 0 0 1 0 34"><animate attributeName="opacity" values=".1;.1;.9;.1" dur="1.6s" repeatCount="indefinite"/></path>
    </g>`,
  'fifa-icon-gif.gif': `<g><circle cx="24" cy="24" r="17" fill="#fff"/>
    <path d="M24 15l8.5 6.2-3.2 10H18.7l-3.2-10zM24 7v8M40 20l-7.5 1.2M34 38l-4.7-6.8M14 38l4.7-6.8M8 20l7.5 1.2" fill="#1c2430" stroke="#1c2430" stroke-width="2"/>
    <animateTransform attributeName="transform" type="rotate" from="0 24 24" to="360 24 24" dur="6s" repeatCount="indefinite"/></g>`,
  'gift.gif': `<g><path d="M8 22h32v20H8z" fill="#e5383b"/><path d="M5 14h38v9H5z" fill="#f25c5f"/><path d="M20 14h8v28h-8z" fill="#ffd166"/>
    <path d="M24 14c-4-9-14-9-12-2 1 3 8 2 12 2zM24 14c4-9 14-9 12-2-1 3-8 2-12 2z" fill="none" stroke="#ffd166" stroke-width="3"/>
    <animateTransform attributeName="transform" type="rotate" values="0 24 42;-5 24 42;5 24 42;0 24 42;0 24 42" keyTimes="0;.08;.16;.24;1" dur="3s" repeatCount="indefinite"/></g>`,
  'menu-event.png': `<g><path d="M24 2v8M18 10h12M18 38h12M24 38v8" stroke="#ffd166" stroke-width="3" stroke-linecap="round"/>
    <ellipse cx="24" cy="24" rx="16" ry="13" fill="#e5383b"/><path d="M24 11v26M16 13c-5 7-5 15 0 22M32 13c5 7 5 15 0 22" fill="none" stroke="#ffd166" stroke-width="1.6"/>
    <animateTransform attributeName="transform" type="rotate" values="-6 24 2;6 24 2;-6 24 2" dur="4s" repeatCount="indefinite"/></g>`
}

/**
 * Only the part after the last slash counts, so `/images/menu/gift.gif` finds `gift.gif` in
 * whatever folder the app asks for it. That part has to be a key of `drawings`, in the same case
 * and without a query. The result is SVG text even where the name ends in `.gif` or `.png`.
 */
export const drawMenuPicture = (path: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">${drawings[path.split('/').at(-1) ?? '']}</svg>`
