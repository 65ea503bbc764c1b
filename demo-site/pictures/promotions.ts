/*
 * Draws a banner of 400 by 200 units from the name of a promotion. The name selects the texts and
 * a mood, or gets default ones, and mood and name together select the scene, colours and motifs.
 * The layers are then joined from back to front, with the text on a dark fade at the left and the
 * motif at the right. All parts register their gradients in one `Defs`, which is written out at
 * the end.
 */
import { seededRandom } from '../seededRandom.ts'
import { Defs, deep } from './defs.ts'
import { type Lettering, lettered } from './lettering.ts'
import { scenes } from './scenes.ts'
import { coin, patch, sparkle, svg } from './shapes.ts'
import { subjectOf } from './subjects.ts'

// Wide promotion banners with a headline, a line of text and a button.

interface Promotion {
  headline: string
  line: string
  button: string
  lettering?: Lettering
  /** A key of `places`, which chooses the scene. */
  mood: string
}

/**
 * Keys are in lower case, because the name is lowered before the lookup.
 */
const promotions: Record<string, Promotion> = {
  'welcome bonus': {
    mood: 'indigo',
    headline: '100% Welcome Bonus',
    line: 'Double your first deposit',
    button: 'Claim now',
    lettering: 'jolly'
  },
  'jackpot week': {
    mood: 'midnight',
    headline: 'Jackpot Week',
    line: 'Three drops every day',
    button: 'Play slots',
    lettering: 'sign'
  },
  'weekend bonus': {
    mood: 'coral',
    headline: '10% Weekend Bonus',
    line: 'Every Saturday and Sunday',
    button: 'Deposit now',
    lettering: 'jolly'
  },
  'lantern festival': {
    mood: 'lantern',
    headline: 'Lantern Festival',
    line: 'Three gifts a day are yours',
    button: 'Open one',
    lettering: 'royal'
  },
  'free spins': {
    mood: 'candy',
    headline: '10 Free Spins',
    line: 'In Candy Volcano, until midnight',
    button: 'Spin',
    lettering: 'jolly'
  },
  'world cup': {
    mood: 'goalmouth',
    headline: 'World Cup',
    line: 'Every match and every goal',
    button: 'Bet now',
    lettering: 'arena'
  },
  'live tables': {
    mood: 'velvet',
    headline: 'New Live Tables',
    line: 'Real dealers, open all night',
    button: 'Take a seat',
    lettering: 'royal'
  },
  'invite a friend': {
    mood: 'lagoon',
    headline: 'Invite a Friend',
    line: 'Earn on every bet they make',
    button: 'Share',
    lettering: 'jolly'
  },
  'daily cashback': {
    mood: 'lantern',
    headline: '5% Daily Cashback',
    line: 'Back in your wallet at nine',
    button: 'See how',
    lettering: 'arena'
  },
  'daily bonus': {
    mood: 'lagoon',
    headline: '10% Daily Bonus',
    line: 'Code HARIAN10',
    button: 'Deposit',
    lettering: 'comic'
  },
  'slot jackpot': {
    mood: 'velvet',
    headline: '20% Slot Bonus',
    line: 'Code SLOT20',
    button: 'Deposit',
    lettering: 'sign'
  },
  'winner kingdom': {
    mood: 'lantern',
    headline: '25% Winner Bonus',
    line: 'Code MENANG25',
    button: 'Deposit',
    lettering: 'royal'
  },
  'crypto rocket': {
    mood: 'comet',
    headline: '15% Crypto Bonus',
    line: 'Code KRIPTO15',
    button: 'Deposit',
    lettering: 'arena'
  },
  'weekend football': {
    mood: 'emerald',
    headline: 'Guess the Score',
    line: 'IDR 25 million to share',
    button: 'Play along',
    lettering: 'jolly'
  }
}

/**
 * For names without an entry; the name picks one of these as its seed.
 */
const moods = ['saffron', 'coral', 'comet', 'emerald', 'lantern', 'indigo', 'monsoon']

export function drawPromotion(file: string): string {
  // The mobile file of a promotion gets the same banner: `Jackpot Week mobile` becomes `Jackpot
  // Week`.
  const name = file.replace(/ mobile$/i, '')
  // The fallback has no lettering, so it gets `jolly`, and its headline is the name as written.
  const {
    headline,
    line,
    button,
    mood,
    lettering = 'jolly'
  } = promotions[name.toLowerCase()] ?? {
    headline: name,
    line: '',
    button: 'Join now',
    mood: moods[Math.floor(seededRandom(name) * moods.length)] ?? ''
  }
  const defs = new Defs()
  const { motif, companion, scene, colours } = subjectOf(`${mood} ${name}`)
  const dark = deep(colours.ground, 0.6)
  // Coins step 44 units to the right and alternate between a lower row (y 150 to 184) and an upper
  // one (y 20 to 54). Coin 0 starts at x 196 and coin 4 at x 372, each moved by up to 16 units.
  // Salts such as `x0` and `y0` give each value its own draw.
  const coins = [0, 1, 2, 3, 4].map((index) => {
    const [x, y, turn] = ['x', 'y', 'turn'].map((salt) => seededRandom(name, salt + index))
    return `<g transform="translate(${Math.round(196 + index * 44 + (x ?? 0) * 16)} ${Math.round((index % 2 ? 20 : 150) + (y ?? 0) * 34)})rotate(${Math.round((turn ?? 0) * 90)})scale(1 .75)">${coin(defs, 0, 0, 13)}</g>`
  })
  // 92,165 is the centre of the button below, which starts at 46,148 and measures 92 by 34.
  const label = lettered({
    text: button,
    lettering: 'modern',
    x: 92,
    y: 165,
    wide: 72,
    high: 9.5,
    fill: dark,
    lines: 1
  })
  // The order is the painting order. The square scene is scaled to 560 units and moved up by 125,
  // so the banner shows its left part between about y 45 and 116. An empty `line` adds nothing to
  // the markup, and the headline then moves down and gets more height.
  const markup = [
    `<g transform="translate(0-125)scale(2.8)">${scenes[scene](defs, colours, name)}</g>`,
    patch('M0 0H330V200H0z', defs.across(`${dark}/.9`, `${dark}/.75`, `${dark}/0`)),
    companion ? `<g transform="translate(356 112)scale(.56)">${companion(defs)}</g>` : '',
    `<g transform="translate(${companion ? 284 : 302} 100)scale(.84)">${motif(defs)}</g>`,
    coins.join(''),
    lettered({
      text: headline,
      lettering,
      x: 46,
      y: line ? 68 : 82,
      wide: 164,
      high: line ? 74 : 96,
      fill: defs.down('#fffbe0', '#ffd84a', '#f08a1a'),
      line: dark,
      edge: 4,
      lines: 2,
      align: 'left'
    }),
    line &&
      lettered({
        text: line,
        lettering: 'modern',
        x: 46,
        y: 127,
        wide: 164,
        high: 9.5,
        fill: '#fff',
        lines: 1,
        align: 'left'
      }),
    `<rect x="46" y="148" width="92" height="34" rx="17" fill="${defs.down('#fff3b0', '#ffc233', '#f0931a')}"/>`,
    label,
    sparkle(218, 34, 8)
  ]
  // Comes last, because it reads the definitions that the calls above have collected.
  return svg(400, 200, defs, markup.join(''))
}
