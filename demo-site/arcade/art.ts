/*
 * Draws the symbols, the background and the title of an arcade game as SVG text. Each exported
 * function asks `subjectOf` for the look that belongs to the name and category of the game, so the
 * same game gets the same motifs and colours in each picture. A motif is a function that takes the
 * `Defs` of the picture it is drawn into, and returns markup. For this reason each picture starts
 * with a new `Defs`.
 */
import type { DemoGame } from '../catalogue.ts'
import { Defs, deep, light } from '../pictures/defs.ts'
import { lettered } from '../pictures/lettering.ts'
import { fox } from '../pictures/motifs/animals.ts'
import { butterfly, parrot } from '../pictures/motifs/birds.ts'
import { bell, candies, cherries, clover, lollipop, watermelon } from '../pictures/motifs/fruit.ts'
import { monkey, panda } from '../pictures/motifs/gentle.ts'
import { heart, potion } from '../pictures/motifs/myth.ts'
import { crab, fish, octopus } from '../pictures/motifs/sea.ts'
import { chest, coins, crown, envelope, ingot, jewel, pot } from '../pictures/motifs/treasure.ts'
import { lantern, planet, rocket } from '../pictures/motifs/worlds.ts'
import { scenes } from '../pictures/scenes.ts'
import { at, gold, shape, starPath, svg } from '../pictures/shapes.ts'
import { type Motif, subjectOf } from '../pictures/subjects.ts'

// The pictures of an arcade game. They use the scene, the colours and the motifs of its picture in the catalogue.

/** The other picture symbols on the reels, by scene. */
const companions: Record<string, Motif[]> = {
  sea: [octopus, crab, (defs) => fish(defs, '#ff8a1f')],
  sweets: [lollipop, candies, heart],
  jungle: [parrot, monkey, butterfly],
  east: [ingot, envelope, lantern],
  space: [rocket, (defs) => planet(defs, '#f0901a'), potion],
  peaks: [fox, panda, clover],
  desert: [pot, crown, coins],
  cavern: [chest, crown, potion]
}

/**
 * Take the place of the companions if the scene has no entry above.
 */
const classics: Motif[] = [bell, watermelon, cherries]
/**
 * The second symbol of a game whose subject has no companion of its own.
 */
const jewels = (defs: Defs) => jewel(defs, '#1fc46a')

/**
 * Returns a motif instead of markup, because the gradient has to be made in the `Defs` of the
 * picture that will hold the letter.
 */
const letter =
  (text: string, colour: string): Motif =>
  (defs) =>
    lettered({
      text,
      lettering: 'royal',
      x: 0,
      y: 4,
      wide: 150,
      high: 120,
      fill: defs.down(light(colour, 0.75), colour, deep(colour, 0.3)),
      line: deep(colour, 0.75),
      edge: 9
    })

/**
 * The star comes first in the markup, since SVG paints later elements over earlier ones and the
 * word must lie on top.
 */
const wild: Motif = (defs) =>
  shape(starPath(12, 104, 84), defs.slant(...gold), '#5b2503') +
  lettered({
    text: 'Wild',
    lettering: 'jolly',
    x: 0,
    y: 4,
    wide: 150,
    high: 70,
    fill: '#fff',
    line: '#b0102a',
    edge: 8
  })

/**
 * Numbers 0 to 4 are the motif, the companion and three symbols of the scene, 5 to 7 are A, K and
 * Q, and 8 is the wild. Each list of companions has three entries, as `classics` has; a list of
 * another length would move the letters and the wild to other numbers. A number outside the range
 * also gives the wild.
 */
export function drawSymbol(game: DemoGame, number: number): string {
  const { motif, companion, scene } = subjectOf(game.name, game.category)
  const own = [motif, companion ?? jewels, ...(companions[scene] ?? classics)]
  const letters = [letter('A', '#f0344a'), letter('K', '#2a8af0'), letter('Q', '#2fb84a')]
  return symbolPicture([...own, ...letters, wild][number] ?? wild)
}

/**
 * The attribute makes the scene fill its box and lose what sticks out, instead of leaving empty
 * bands. `replace` with a string changes the first match, which is the opening tag of the picture.
 */
export function drawScene(game: DemoGame): string {
  const { scene, colours } = subjectOf(game.name, game.category)
  const defs = new Defs()
  return svg(200, 200, defs, scenes[scene](defs, colours, game.name)).replace(
    '<svg ',
    '<svg preserveAspectRatio="xMidYMid slice" '
  )
}

/**
 * The size of 300 by 68 is the same as that of the title image in the page, so the space kept for
 * it there has the right proportions.
 */
export function drawTitle({ name, category }: DemoGame): string {
  const { colours } = subjectOf(name, category)
  const defs = new Defs()
  const fill = defs.down('#fffbe0', '#ffd84a', '#f08a1a')
  const title = { text: name, x: 150, y: 34, wide: 280, high: 52, lines: 1 }
  return svg(300, 68, defs, lettered({ ...title, lettering: 'jolly', fill, line: deep(colours.ground, 0.6), edge: 4 }))
}

/**
 * The motif is drawn around the origin and then moved to the middle of the picture, 110 of 220. It
 * runs while the arguments are evaluated, so `defs` is filled before `svg` receives it.
 */
const symbolPicture = (motif: Motif): string => {
  const defs = new Defs()
  return svg(220, 220, defs, at(110, 110, 0.95, motif(defs)))
}
