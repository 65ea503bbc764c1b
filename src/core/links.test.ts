import { expect, test } from 'vitest'
import {
  destinationOf,
  gamePageRule,
  intentAddresses,
  linkPageRule,
  paymentPageRule,
  secureUrl,
  webContentOf
} from './links.ts'

test.each([
  ['https://site.example/promo', 'internal'],
  ['https://hotel.example/fbi', 'internal'],
  ['https://www.facebook.com/site', 'external'],
  ['https://wa.me/628123', 'external'],
  ['https://site.example/app.APK', 'external'],
  ['mailto:help@site.example', 'external'],
  ['whatsapp://send?phone=62', 'external'],
  ['javascript:alert(1)', 'refused'],
  ['intent://x#Intent;end', 'refused'],
  ['file:///data/data', 'refused'],
  ['data:text/html,<script>', 'refused'],
  ['just words', 'refused']
])('a tapped link to %s: %s', (address, destination) => expect(destinationOf(address)).toBe(destination))

test.each([
  ['tel:0211234', 'external'],
  ['https://web.whatsapp.com/', 'allow'],
  ['https://wa.me/628123', 'external'],
  ['data:image/png;base64,aGk=', 'savePicture'],
  ['blob:https://chat.example/1', 'allow'],
  ['content://media/1', 'block'],
  ['fb-messenger://user/1', 'external'],
  ['intent://send?phone=62#Intent;package=com.whatsapp;scheme=whatsapp;end', 'external'],
  ['intent://m.me/site#Intent;scheme=https;package=com.facebook.orca;end', 'external'],
  ['intent://shop#Intent;scheme=shop;end', 'block'],
  ['intent://shop#Intent;scheme=shop;S.browser_fallback_url=https%3A%2F%2Fshop.example%2F;end', 'allow'],
  ['intent:///sdcard/a.html#Intent;scheme=file;S.browser_fallback_url=javascript%3Aalert(1);end', 'block']
])('a link page opens %s: %s', (address, decision) => expect(linkPageRule(address)).toBe(decision))

test.each([
  ['https://games.example/play?round=2', 'allow'],
  ['https://games.example/play', 'close'],
  ['https://games.example/x/logout2', 'close'],
  ['https://games.example/x/logout?again=1', 'allow'],
  ['https://site.example/', 'close'],
  ['https://site.example/?lobbyurl=1', 'allow'],
  ['https://wa.me/628123', 'allow'],
  ['https://m.facebook.com/', 'external'],
  ['tel:0211234', 'external'],
  ['intent://send#Intent;scheme=whatsapp;end', 'external'],
  ['about:blank', 'close']
])('a game opens %s: %s', (address, decision) =>
  expect(gamePageRule('https://site.example/')(address, 'https://games.example/play')).toBe(decision)
)

test.each([
  ['https://site.example/deposit', 'close'],
  ['https://games.example/x/logout', 'close'],
  ['https://games.example/play', 'allow'],
  ['about:blank', 'allow'],
  ['https://wa.me/628123', 'external']
])('a game opens %s in a new window: %s', (address, decision) =>
  expect(gamePageRule('https://site.example/')(address)).toBe(decision)
)

test.each([
  ['https://pay.example/step/2', 'allow'],
  ['https://site.example/deposit-success?id=1', 'close'],
  ['https://site.example/account/lastDirectTransfer', 'close'],
  ['https://pay.example/Thanks', 'close'],
  ['data:image/png;base64,aGk=', 'savePicture'],
  ['dana://pay?order=1', 'leave'],
  ['intent://pay?order=1#Intent;scheme=dana;end', 'leave'],
  ['intent:///sdcard/a.html#Intent;scheme=file;end', 'block'],
  ['intent:alert(1)#Intent;scheme=javascript;end', 'block'],
  ['javascript:alert(1)', 'block'],
  ['content://media/1', 'block']
])('a payment page opens %s: %s', (address, decision) =>
  // A gateway may send no return address for a failure.
  expect(paymentPageRule('https://site.example/', 'https://Pay.example/Thanks ', '')(address)).toBe(decision)
)

test.each([
  ['dana://pay', ['dana://pay']],
  ['intent://pay?order=1#Intent;package=id.dana;scheme=dana;end', ['dana://pay?order=1']],
  [
    'intent://pay#Intent;scheme=dana;S.browser_fallback_url=https%3A%2F%2Fdana.example%2F%3Fa%3D1%26b%3D2;end',
    ['dana://pay', 'https://dana.example/?a=1&b=2']
  ],
  ['intent:tel:021#Intent;end', ['tel:021']]
])('%s opens %s', (address, addresses) => expect(intentAddresses(address)).toEqual(addresses))

test.each([
  ['https://games.example/play', 'https://games.example/play'],
  ['http://games.example/play?back=http://x.example', 'https://games.example/play?back=http://x.example'],
  ['HTTP://games.example/', 'https://games.example/'],
  ['http://site.example:4100/arcade', 'http://site.example:4100/arcade'],
  ['http://127.0.0.1:4100/scores', 'http://127.0.0.1:4100/scores'],
  ['tel:021', 'tel:021']
])('the app loads %s from %s', (url, loaded) => expect(secureUrl(url, 'http://site.example:4100/')).toBe(loaded))

test.each([
  ['https://a.example/b', { address: 'https://a.example/b' }],
  ['m.site.example/path', { address: 'https://m.site.example/path' }],
  ['//cdn.example/page', { address: 'https://cdn.example/page' }],
  ['<p>Hello</p>', { html: '<p>Hello</p>' }],
  ['tel:0211234', { address: 'tel:0211234' }],
  ['https://', undefined],
  ['javascript:alert(1)', undefined],
  ['our shop', undefined]
])('the web page in %s', (content, expected) => expect(webContentOf(content)).toEqual(expected))
