/*
 * Paints the backgrounds as strings of SVG markup. Each scene function joins its layers from back
 * to front, so moving a line changes what covers what. Gradients are made through the `defs` that
 * the caller passes in, and the caller must wrap the result with the same object, or the fills
 * would point to nothing. The seed affects just the scattered dots, and scenes without dots leave
 * it out. Small helpers supply the skies, lights, rays, leaves and clouds that several scenes
 * share.
 */
import { seededRandom } from '../seededRandom.ts'
import { type Defs, deep, light, mix } from './defs.ts'
import { circle, ellipse, patch, round, starPath, stroke } from './shapes.ts'

// The backgrounds of the motifs, on a square of 200. Each scene has three colours: the sky, the ground and the light
// between them.

export interface Colours {
  /**
   * A colour without opacity, like the other two: scenes append a suffix such as `/.7` where a
   * gradient has to fade.
   */
  sky: string
  ground: string
  glow: string
}

/**
 * Returns a fragment without an `svg` element. TypeScript accepts a function with fewer
 * parameters, so a scene may omit `seed`.
 */
type Scene = (defs: Defs, colours: Colours, seed: string) => string

const full = 'M0 0H200V200H0z'
/**
 * Takes the colours from top to bottom. Scenes that call this helper rename their colour, as in
 * `sky: air`, because a parameter named `sky` would hide it.
 */
const sky = (defs: Defs, ...colours: string[]) => patch(full, defs.down(...colours))
/**
 * Fades to zero at the rim, so the circle shows no edge. The default centre is that of `rays`, a
 * little above the middle.
 */
const shine = (defs: Defs, colour: string, x = 100, y = 84, radius = 96) =>
  circle(x, y, radius, defs.glow(`${colour}/.95`, `${colour}/.45`, `${colour}/0`))

/** Random dots on a part of the square, as a single path. */
const dots = (seed: string, count: number, top: number, bottom: number) =>
  Array.from({ length: count }, (_, index) => {
    // Separate salts keep x and y independent. With `top` 150 and `bottom` 200, a draw of 0.5
    // gives y 175. The `h0` makes a line without length, which shows up as a dot only because the
    // `svg` wrapper sets round line caps; its diameter is the stroke width.
    const x = Math.round(seededRandom(seed, `x${index}`) * 200)
    return `M${x} ${Math.round(top + seededRandom(seed, `y${index}`) * (bottom - top))}h0`
  }).join('')

/**
 * Draws 14 beams from one point as a single path, so one opacity holds for them all.
 */
const rays = (colour: string, x = 100, y = 84, opacity = 0.16) => {
  const beams = Array.from({ length: 14 }, (_, index) => {
    // A full turn is 14 steps of π/7. Each beam fills half a step, about 13 degrees, and leaves an
    // equal gap: beam 0 runs from 0 to π/14.
    const [from, to] = [index, index + 0.5].map((turn) => (turn * Math.PI) / 7)
    // Angles run clockwise from the top, hence sine for x and minus cosine for y. The length of
    // 190 passes the farthest corner, which is about 153 units from 100,84 and 189 from 100,40.
    const edge = (turn = 0) => `${Math.round(x + Math.sin(turn) * 190)} ${Math.round(y - Math.cos(turn) * 190)}`
    return `M${x} ${y}L${edge(from)} ${edge(to)}z`
  })
  return patch(beams.join(''), colour, opacity)
}

/**
 * The stem is at 0,0 and the tip 96 units above it. SVG applies the scale first, then the turn,
 * then the move, so x and y place the stem and the leaf swings around it.
 */
const leaf = (x: number, y: number, turn: number, size: number, fill: string) =>
  `<path transform="translate(${x} ${y})rotate(${turn})scale(${size})" fill="${fill}" d="M0 0Q8-40 0-96-8-82-20-86L-14-72-32-70-18-56-40-48-18-42-40-30-16-28-34-12-12-16zM0 0Q-8-40 0-96 8-82 20-86L14-72 32-70 18-56 40-48 18-42 40-30 16-28 34-12 12-16z"/>`

/**
 * About 114 units wide at size 1, with 0,0 near its lower middle.
 */
const cloud = (x: number, y: number, size: number, fill: string, opacity = 1) =>
  `<path transform="translate(${x} ${y})scale(${size})" fill="${fill}" opacity="${opacity}" d="M-50 0Q-62-20-40-26-36-50-10-44 6-62 26-42 48-44 46-22 64-16 54 0 40 14 22 5 0 16-20 5-40 14-50 0z"/>`

/**
 * `satisfies` at the end checks each function and gives its parameters their types, yet keeps the
 * exact keys, from which `SceneName` is made.
 */
export const scenes = {
  burst: (defs, { sky, ground, glow }, seed) =>
    patch(full, defs.glow(light(sky, 0.3), sky, ground)) +
    rays(glow, 100, 84, 0.22) +
    shine(defs, glow) +
    stroke(dots(seed, 16, 0, 200), light(glow, 0.7), 3.5, 0.8),

  // `seed + 1` appends a character to the string. With the same seed, the ten large stars would
  // lie exactly on the first ten small ones.
  space: (defs, colours, seed) =>
    sky(defs, deep(colours.sky, 0.6), colours.sky, colours.ground) +
    ellipse(40, 50, 90, 50, defs.glow(`${colours.glow}/.7`, `${colours.glow}/0`), -30) +
    ellipse(160, 140, 100, 60, defs.glow(`${light(colours.sky)}/.7`, `${colours.sky}/0`), -30) +
    stroke(dots(seed, 40, 0, 200), '#fff', 1.6, 0.8) +
    stroke(dots(seed + 1, 10, 0, 200), '#fff', 3.4),

  // Large faint dots come first and small brighter ones after them, each from its own seed.
  sea: (defs, { sky: water, ground, glow }, seed) =>
    sky(defs, light(glow, 0.3), water, ground) +
    patch('M20-10 60-10 20 170-30 170zM86-10 110-10 104 180 64 180zM140-10 176-10 230 160 170 170z', '#fff', 0.16) +
    patch(
      'M0 200V160Q14 140 24 164 30 130 42 166 52 150 58 176 80 166 100 180 130 168 146 176 150 136 162 164 172 126 182 160 194 146 200 160V200z',
      deep(ground, 0.45),
      0.9
    ) +
    stroke(dots(seed, 14, 20, 170), '#fff', 5, 0.4) +
    stroke(dots(seed + 1, 10, 20, 170), '#fff', 2.4, 0.7),

  // The second pair of triangles starts at the same tops, 40,76 and 92,100, and paints the right
  // faces over the first pair. Both pairs have to move together.
  desert: (defs, { sky: air, ground, glow }) =>
    sky(defs, air, mix(air, glow, 0.6), light(glow, 0.4)) +
    circle(146, 52, 26, light(glow, 0.6)) +
    shine(defs, light(glow, 0.4), 146, 52, 70) +
    patch('M-10 130 40 76 84 130zM60 136 92 100 126 136z', mix(ground, glow, 0.4)) +
    patch('M40 76 84 130H52zM92 100 126 136H100z', mix(ground, glow, 0.15)) +
    patch('M0 124Q60 104 120 130T200 120V200H0z', defs.down(light(ground, 0.3), ground)) +
    patch('M0 160Q70 130 130 158T200 150V200H0z', defs.down(ground, deep(ground, 0.5))),

  // The white caps start at the tops of the far range: 96,66, 30,90 and 160,84. Change that range
  // and the caps must follow. Stars stay above y 90.
  peaks: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, deep(air, 0.4), air, light(glow, 0.25)) +
    stroke(dots(seed, 18, 0, 90), '#fff', 1.8, 0.8) +
    circle(58, 50, 30, defs.round('#fff', light(glow, 0.7), light(glow, 0.3))) +
    shine(defs, light(glow, 0.5), 58, 50, 80) +
    patch('M0 130 30 90 56 122 96 66 132 116 160 84 200 128V200H0z', mix(air, ground, 0.35)) +
    patch('M96 66 110 86 98 92 88 84 82 90zM30 90 39 103 28 102 22 104zM160 84 172 98 160 99 152 98z', '#fff', 0.55) +
    patch('M0 160 44 118 84 154 128 112 200 164V200H0z', mix(air, ground, 0.7)) +
    patch('M0 176Q50 150 100 172T200 168V200H0z', defs.down(ground, deep(ground, 0.4))),

  jungle: (defs, { sky, ground, glow }, seed) => {
    const dark = deep(ground, 0.35)
    // Two groups of leaves frame the middle: lighter ones behind, then dark ones in front, with
    // stems at or beyond the edges. The defaults in the destructuring satisfy the type checker, as
    // each row has all four numbers.
    return (
      patch(full, defs.glow(light(glow, 0.35), sky, ground)) +
      rays('#fff', 100, 40, 0.12) +
      [
        [8, 70, 70, 0.8],
        [192, 60, -64, 0.85],
        [20, 10, 130, 0.7],
        [184, 4, -140, 0.8]
      ]
        .map(([x = 0, y = 0, turn = 0, size = 1]) => leaf(x, y, turn, size, defs.down(light(ground, 0.25), ground)))
        .join('') +
      [
        [-6, 130, 50, 0.9],
        [206, 130, -50, 0.95],
        [30, 210, 14, 0.7],
        [176, 212, -18, 0.75],
        [-4, 20, 100, 0.6]
      ]
        .map(([x = 0, y = 0, turn = 0, size = 1]) => leaf(x, y, turn, size, dark))
        .join('') +
      stroke(dots(seed, 12, 20, 160), light(glow, 0.7), 3, 0.8)
    )
  },

  // Both sets of dots stay between y 150 and 200, on the front hill, and use two seeds so that
  // they don't coincide.
  sweets: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, air, mix(air, '#ffffff', 0.45), light(glow, 0.6)) +
    rays('#fff', 100, 84, 0.3) +
    cloud(36, 54, 0.7, '#fff', 0.9) +
    cloud(170, 40, 0.6, '#fff', 0.8) +
    cloud(150, 96, 0.4, '#fff', 0.7) +
    patch('M0 140Q40 100 84 140 130 104 200 146V200H0z', mix(glow, '#ffffff', 0.3)) +
    patch('M0 160Q50 128 104 158 150 130 200 164V200H0z', defs.down(light(ground, 0.4), ground)) +
    stroke(dots(seed, 14, 150, 200), '#fff', 4, 0.7) +
    stroke(dots(seed + 1, 14, 150, 200), glow, 4, 0.9),

  // The skyline drops to y 120 between x 66 and 134, which keeps the disc behind it in view.
  // Buildings reach down to 150 while the floor starts at 144, so the overlap hides their lower
  // edge. The lines of the floor grid start from the same 144.
  city: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, ground, air, glow) +
    circle(100, 92, 52, defs.down(light(glow, 0.7), glow, air)) +
    patch('M40 96H160V99H40zM44 110H156V114H44zM50 124H150V130H50z', air, 0.8) +
    patch('M0 150V80H20V64H38V100H52V84H66V120H134V74H148V94H164V56H182V88H200V150z', deep(air, 0.55)) +
    stroke(dots(seed, 34, 90, 144), light(glow, 0.6), 2.4, 0.8) +
    patch('M0 144H200V200H0z', defs.down(mix(air, glow, 0.5), ground)) +
    stroke(
      'M100 144V200M78 144 40 200M122 144 160 200M56 144-30 200M144 144 230 200M0 152H200M0 164H200M0 182H200',
      light(glow, 0.3),
      1.4,
      0.6
    ),

  cavern: (defs, { sky, ground, glow }, seed) =>
    patch(full, defs.glow(light(glow, 0.25), sky, ground)) +
    patch(
      'M0 0H200V40L186 62 176 34 160 70 148 28 124 44 110 20 88 40 70 22 52 60 38 30 22 72 10 44 0 60z',
      deep(ground, 0.45)
    ) +
    patch(
      'M0 200V120L18 146 30 128 46 168 70 160 100 176 134 162 156 170 170 130 184 150 200 118V200z',
      deep(ground, 0.45)
    ) +
    stroke('M0 172 30 178 50 172 76 186 110 180 140 190 168 176 200 184', light(glow, 0.2), 4) +
    stroke(dots(seed, 24, 20, 180), light(glow, 0.5), 2.6, 0.9),

  // The white facets share the peaks 20,60 and 176,40 with the ice below, so they must move with
  // it.
  ice: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, air, light(air, 0.4), light(glow, 0.7)) +
    shine(defs, '#ffffff') +
    patch(
      'M0 200V90L20 60 40 110 52 96 66 150 100 164 140 148 150 100 162 88 176 40 200 96V200z',
      defs.down('#ffffff', mix(air, ground, 0.4), ground),
      0.8
    ) +
    patch('M20 60 24 120 40 110zM176 40 172 110 200 96z', '#fff', 0.7) +
    stroke(dots(seed, 34, 0, 190), '#fff', 3, 0.9),

  // One curtain is drawn twice. For side 1 the matrix turns x into 200 - x, so its inner edge at
  // 64 lands at 136, and the beam stays visible between them. The top drape comes later and covers
  // the upper ends.
  stage: (defs, { sky, ground, glow }, seed) =>
    patch(full, defs.down(deep(ground, 0.7), deep(ground, 0.4))) +
    patch('M76-10H124L186 176H14z', defs.down(`${light(glow, 0.6)}/.75`, `${glow}/.1`)) +
    shine(defs, glow, 100, 96, 84) +
    ellipse(100, 176, 92, 18, defs.glow(light(glow, 0.5), glow, `${ground}/0`)) +
    [0, 1]
      .map(
        (side) =>
          `<path ${side ? 'transform="matrix(-1 0 0 1 200 0)" ' : ''}fill="${defs.across(sky, deep(sky, 0.5), sky, deep(sky, 0.55), light(sky, 0.15), deep(sky, 0.6))}" d="M0 0H64Q60 70 34 120 22 160 26 200H0z"/>`
      )
      .join('') +
    patch(
      'M0 0H200V16Q188 34 175 18 162 36 150 18 137 36 125 18 112 36 100 18 88 36 75 18 63 36 50 18 38 36 25 18 12 34 0 16z',
      defs.down(light(sky, 0.2), deep(sky, 0.3))
    ) +
    stroke(dots(seed, 12, 40, 160), light(glow, 0.6), 2.6, 0.8),

  // The edge of the stand sags to y 76 in the middle, so dots from 78 to 118 stay on it, and the
  // field begins below them at 120.
  stadium: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, deep(air, 0.5), air, glow) +
    patch('M0 60Q100 92 200 60V124H0z', deep(air, 0.5)) +
    stroke(dots(seed, 70, 78, 118), light(glow, 0.5), 2.4, 0.7) +
    [20, 60, 140, 180].map((x) => shine(defs, '#ffffff', x, 40, 34) + ellipse(x, 40, 12, 5, '#fff')).join('') +
    patch('M0 120H200V200H0z', defs.down(light(ground, 0.15), deep(ground, 0.2))) +
    patch('M92 120H108L124 200H76zM60 120H76L28 200H-20zM124 120H140L220 200H172z', '#fff', 0.12) +
    stroke('M0 126H200M40 200Q100 130 160 200', '#fff', 2, 0.6),

  // The opacity is set on the group, so the five signs fade together.
  felt: (defs, { sky, ground, glow }) =>
    patch(full, defs.glow(light(sky, 0.25), sky, deep(ground, 0.45))) +
    stroke('M-20 60Q100 210 220 60M-20 40Q100 190 220 40', light(glow, 0.2), 2, 0.55) +
    `<g fill="${deep(sky, 0.5)}" opacity=".3">${['M24 40q-14-14-12-20t12 0 12 0-12 20z', 'M176 40l-9-13 9-13 9 13z', 'M20 120l-9-13 9-13 9 13z', 'M180 120q-14-14-12-20t12 0 12 0-12 20z', 'M100 22l-9-13 9-13 9 13z'].map((path) => `<path d="${path}"/>`).join('')}</g>` +
    shine(defs, light(glow, 0.2), 100, 80, 90),

  east: (defs, { sky: air, ground, glow }) => {
    const curl = 'M-40 0Q-44-16-28-18-24-34-6-28 8-40 22-26 42-28 40-10 52-6 46 0z'
    // The curl and its light lines are scaled as one, so the line width of 3 grows with `size`.
    const wave = (x: number, y: number, size: number, fill: string) =>
      `<g transform="translate(${x} ${y})scale(${size})"><path d="${curl}" fill="${fill}"/><path d="M-28-4Q-24-16-14-10M-2-4Q2-22 16-14M24-4Q30-14 38-8" fill="none" stroke="${light(glow, 0.5)}" stroke-width="3" opacity=".8"/></g>`
    // The disc and the ring share the centre 100,84, with radii of 70 and 78. The largest wave
    // comes last and overlaps its neighbours.
    return (
      sky(defs, deep(air, 0.35), air, mix(air, glow, 0.35)) +
      rays(glow, 100, 84, 0.14) +
      circle(100, 84, 70, defs.down(light(glow, 0.5), glow, mix(glow, air, 0.5))) +
      `<circle cx="100" cy="84" r="78" fill="none" stroke="${light(glow, 0.4)}" stroke-width="2" opacity=".6"/>` +
      wave(24, 60, 0.8, light(air, 0.2)) +
      wave(180, 86, 0.8, light(air, 0.2)) +
      wave(16, 154, 1.2, deep(ground, 0.15)) +
      wave(182, 158, 1.2, deep(ground, 0.15)) +
      wave(100, 176, 1.5, ground)
    )
  },

  west: (defs, { sky: air, ground, glow }) =>
    sky(defs, air, mix(air, glow, 0.7), light(glow, 0.45)) +
    circle(100, 96, 58, defs.down(light(glow, 0.75), light(glow, 0.1))) +
    patch(
      'M0 140V92L8 80H36L44 112 60 118V140zM140 140V110L152 104 158 70H184L190 98 200 100V140z',
      mix(ground, glow, 0.25)
    ) +
    patch('M0 134Q60 122 110 138T200 130V200H0z', defs.down(light(ground, 0.1), deep(ground, 0.45))) +
    stroke('M24 172V130M24 156H12V142M24 150H36V138M180 180V146M180 166H170V156M180 162H190V150', deep(ground, 0.6), 7),

  // Replacing `h0` turns each dot into a stroke that runs 3 units left and 9 down, as rain. This
  // relies on the exact text that `dots` writes. The bolts come before the clouds, which cover
  // their upper ends.
  storm: (defs, { sky: air, ground, glow }, seed) =>
    sky(defs, deep(ground, 0.4), air, light(air, 0.2)) +
    shine(defs, glow, 100, 80) +
    stroke('M40 20 30 56 44 54 28 96M168 10 176 44 162 46 174 84', light(glow, 0.75), 3) +
    cloud(40, 34, 1, deep(air, 0.35)) +
    cloud(150, 24, 1.2, deep(air, 0.45)) +
    cloud(96, 14, 1.1, deep(air, 0.55)) +
    stroke(dots(seed, 26, 40, 190).replaceAll('h0', 'l-3 9'), '#fff', 1.4, 0.5) +
    patch(
      'M0 172Q30 150 60 170 90 150 120 170 150 152 200 172V200H0z',
      defs.down(light(ground, 0.15), deep(ground, 0.5))
    ),

  hall: (defs, { sky, ground, glow }, seed) => {
    // Made once and shared by the four columns.
    const stone = defs.across(light(sky, 0.4), sky, deep(ground, 0.3))
    // `index % 3` is 0 for the outer columns, 0 and 3, which are solid. The inner two get 0.65 and
    // seem to stand further back.
    return (
      patch(full, defs.glow(light(glow, 0.6), mix(glow, sky, 0.6), deep(ground, 0.4))) +
      rays('#fff', 100, 70, 0.2) +
      [0, 34, 146, 180]
        .map((x, index) =>
          patch(
            `M${x - 4} 0H${x + 24}V16H${x + 20}V170H${x + 24}V200H${x - 4}V170H${x}V16H${x - 4}z`,
            stone,
            index % 3 ? 0.65 : 1
          )
        )
        .join('') +
      patch('M0 176H200V200H0z', defs.down(light(ground, 0.3), deep(ground, 0.4))) +
      stroke(dots(seed, 16, 10, 170), light(glow, 0.7), 2.8, 0.8)
    )
  },

  batik: (defs, { sky, ground, glow }) => {
    const flower =
      'M0-4Q-9-14 0-22 9-14 0-4zM0 4Q-9 14 0 22 9 14 0 4zM-4 0Q-14-9-22 0-14 9-4 0zM4 0Q14-9 22 0 14 9 4 0z'
    // The circles on the corners of the tile are cut to quarters, which join into whole circles
    // where four tiles meet. The fill `url(#b)` finds the pattern by its id, so no other element
    // in the picture may use `b`.
    return (
      patch(full, defs.glow(light(sky, 0.2), sky, ground)) +
      `<pattern id="b" width="50" height="50" patternUnits="userSpaceOnUse"><g fill="${light(glow, 0.2)}"><path transform="translate(25 25)" d="${flower}"/><circle cx="25" cy="25" r="2.5"/><circle r="4"/><circle cx="50" r="4"/><circle cy="50" r="4"/><circle cx="50" cy="50" r="4"/></g></pattern>` +
      patch(full, 'url(#b)', 0.4) +
      shine(defs, glow)
    )
  },

  gears: (defs, { sky, ground, glow }) => {
    // The inner radius is 0.82 of the outer one, which makes short teeth: size 52 gives 42.64. Two
    // discs then form the hub.
    const cog = (x: number, y: number, size: number, teeth: number) =>
      `<g transform="translate(${x} ${y})">${patch(starPath(teeth, size, round(size * 0.82)), defs.slant(light(ground, 0.45), ground, deep(ground, 0.5))) + circle(0, 0, size * 0.56, deep(ground, 0.5)) + circle(0, 0, size * 0.3, light(ground, 0.2))}</g>`
    return (
      patch(full, defs.glow(light(glow, 0.3), sky, ground)) +
      cog(18, 40, 52, 14) +
      cog(186, 62, 44, 12) +
      cog(22, 160, 44, 12) +
      cog(180, 170, 56, 14) +
      shine(defs, glow, 100, 84, 90)
    )
  }
} satisfies Record<string, Scene>

/**
 * A new scene extends this type by itself.
 */
export type SceneName = keyof typeof scenes
