/*
 * Holds a table from words to the scenes and colours that suit them. Each entry lists one or more
 * variants, and each variant names a scene and gives its sky, ground and glow colours in that
 * order. The variants of an entry may share a scene and differ in colour, as both under `monsoon`
 * do, or use different scenes, as `clove` does with `batik` and `hall`. `SceneName` comes from the
 * keys of the scene functions, so a misspelled or removed scene fails the type check here.
 */
import type { SceneName } from './scenes.ts'

// The scene of a game and its colours, by a word of the title.

export type Place = [scene: SceneName, sky: string, ground: string, glow: string]

/**
 * A bar separates the words that share an entry, and the whole string is the key:
 * `places['lagoon|reef']` finds a list, while `places.lagoon` is undefined, although the type
 * doesn't show that. String keys keep the order in which they are written, so a loop meets
 * `moonlit|moon|night` before `midnight|neon`, and `night` is also a part of `midnight`. Keep this
 * in mind when moving entries or adding words. Colours are plain hex values, because the scenes
 * add suffixes such as `/.7` to them.
 */
export const places: Record<string, Place[]> = {
  monsoon: [
    ['storm', '#3d4aa8', '#14204a', '#9ac8ff'],
    ['storm', '#2a7a8a', '#0a2a3a', '#a0ffe0']
  ],
  clove: [
    ['batik', '#a8501a', '#4a1a0a', '#ffc04a'],
    ['hall', '#c08a5a', '#4a2010', '#ffb84a']
  ],
  saffron: [
    ['desert', '#e0702a', '#a83a14', '#ffc04a'],
    ['burst', '#f0801a', '#a8200a', '#ffe27a']
  ],
  'lagoon|reef': [
    ['sea', '#0a9ac0', '#064a7a', '#7affe0'],
    ['sea', '#12a08a', '#064a5a', '#d0ff9a']
  ],
  papaya: [
    ['jungle', '#f0802a', '#1f6a3a', '#ffe25a'],
    ['sweets', '#ff9a5a', '#e0487a', '#ffe27a']
  ],
  'comet|starlight': [
    ['space', '#3a1a9a', '#0a0a2a', '#e03ad0'],
    ['space', '#0a4a9a', '#06102a', '#1ae0d0']
  ],
  marble: [
    ['hall', '#a8b4e8', '#3a3a7a', '#ffe2a8'],
    ['hall', '#e8b8c8', '#6a2a5a', '#fff0c0']
  ],
  paper: [
    ['sweets', '#7ad0ff', '#8a6af0', '#ffc0e0'],
    ['east', '#3a8ad0', '#1a4a9a', '#ffd0a0']
  ],
  'copper|kopi': [
    ['gears', '#b8601a', '#7a3a14', '#ffc06a'],
    ['west', '#a83a3a', '#6a2414', '#ffa04a']
  ],
  indigo: [
    ['burst', '#3d2af0', '#140a5a', '#7ae0ff'],
    ['city', '#3a1ab8', '#0a083a', '#2ad0ff']
  ],
  coral: [
    ['sea', '#f0587a', '#7a1a5a', '#ffd0a0'],
    ['sea', '#1a7ad0', '#3a1a7a', '#ff9ac0']
  ],
  bamboo: [
    ['jungle', '#5ab83a', '#0f5a2a', '#f0ffa0'],
    ['east', '#2f9a5a', '#0a5a3a', '#ffe27a']
  ],
  sugarcane: [
    ['sweets', '#5ac8ff', '#ff6aa8', '#ffd23d'],
    ['sweets', '#a07aff', '#12b8a8', '#ffd0f0']
  ],
  'moonlit|moon|night': [
    ['peaks', '#2a3aa8', '#12184a', '#a0b8ff'],
    ['peaks', '#5a2a9a', '#1a0a3a', '#ffc0e0']
  ],
  clockwork: [
    ['gears', '#3a7a8a', '#1f4a5a', '#ffd98a'],
    ['gears', '#8a4ab0', '#4a2a6a', '#ffc06a']
  ],
  lantern: [
    ['east', '#c0142a', '#7a0a1a', '#ffc233'],
    ['east', '#6a1a8a', '#3a0a4a', '#ff9a5a']
  ],
  rambutan: [
    ['jungle', '#e0344a', '#1a5a2a', '#ffd05a'],
    ['batik', '#c0243a', '#5a0a24', '#ffd07a']
  ],
  'midnight|neon': [
    ['city', '#5a1a9a', '#12083a', '#ff3da8'],
    ['city', '#0a3a8a', '#060a2a', '#1ae0ff']
  ],
  'candy|sweet': [['sweets', '#5ac8ff', '#ff6aa8', '#ffd23d']],
  'aztec|thunder|harpoon|stormwater': [
    ['storm', '#4a3a9a', '#1a1444', '#ffe27a'],
    ['storm', '#1a6a9a', '#0a2444', '#a0ffff']
  ],
  'hatchery|phoenix|volcano|ember': [['cavern', '#b8301a', '#3a0a1a', '#ffa01f']],
  'jungle|borneo|komodo|monkey': [['jungle', '#2a9a4a', '#0a4a2a', '#e0f05a']],
  'abyss|ocean|fishing|cove|pirate': [
    ['sea', '#0a6ad0', '#06204a', '#5ad8f0'],
    ['sea', '#4a3ad0', '#100a4a', '#7af0ff']
  ],
  'tide|garuda|batik': [['batik', '#b8601a', '#5a1a0a', '#ffd04a']],
  'mahjong|dynasty|rabbit|meru': [
    ['east', '#a81a3a', '#6a0a2a', '#ffc84a'],
    ['east', '#1a6a7a', '#0a3a4a', '#ffd98a']
  ],
  'orchid|velvet': [
    ['stage', '#8a1a8a', '#3a0a4a', '#ffb0e0'],
    ['stage', '#b0122e', '#4a0a1a', '#ffd23d']
  ],
  'emerald|harbour': [
    ['felt', '#0a8a5a', '#04402a', '#ffd75e'],
    ['felt', '#125a9a', '#062a4a', '#ffe27a']
  ],
  'sunrise|grand|royal': [
    ['hall', '#d08a4a', '#5a1a1a', '#ffe27a'],
    ['stage', '#123a9a', '#0a1444', '#ffd23d']
  ],
  'speed|turbo|quick': [
    ['city', '#a81a4a', '#2a0a2a', '#ffb01a'],
    ['burst', '#e0243a', '#4a0a2a', '#ffd23d']
  ],
  street: [['city', '#2a3a8a', '#0a0a2a', '#ff8a3a']],
  lumina: [['space', '#5a2ad8', '#140a4a', '#ff8af0']],
  sugarbyte: [['sweets', '#7ad0ff', '#f0388a', '#ffd23d']],
  jade: [['east', '#0a8a6a', '#04503a', '#ffe27a']],
  archipelago: [['sea', '#0a9ad8', '#064a8a', '#a0ffe0']],
  'moonharbour|parrot|kite': [['peaks', '#2a4ab8', '#12184a', '#a0c8ff']],
  spice: [['desert', '#c0502a', '#7a2a14', '#ffc04a']]
}
