/*
 * Draws a round avatar on an 80 by 80 canvas. The name is the seed of two draws with different
 * salts, one for the animal and one for the background, so the two choices don't follow each
 * other.
 */
import { seededRandom } from '../seededRandom.ts'
import { Defs, deep, light } from './defs.ts'
import { fox, lion, tiger, wolf } from './motifs/animals.ts'
import { owl, parrot } from './motifs/birds.ts'
import { cat, elephant, monkey, panda, rabbit } from './motifs/gentle.ts'
import { at, circle, svg } from './shapes.ts'
import type { Motif } from './subjects.ts'

/**
 * Adding or moving an animal changes which one a name gets.
 */
const animals: Motif[] = [fox, lion, tiger, wolf, owl, parrot, cat, elephant, monkey, panda, rabbit]
const backgrounds = ['#5ac8ff', '#ffb84a', '#8ae07a', '#ff8ab0', '#b79aff', '#5ae0c8', '#ffe06a']

/** The profile picture of a player. */
export function drawAvatar(name: string): string {
  const defs = new Defs()
  const animal = animals[Math.floor(seededRandom(name, 'animal') * animals.length)] ?? panda
  const ground = backgrounds[Math.floor(seededRandom(name, 'ground') * backgrounds.length)] ?? '#5ac8ff'
  // Motifs reach about 100 units, so a scale of 0.33 leaves about 33 around the centre.
  const face = `<clipPath id="round"><circle cx="40" cy="40" r="40"/></clipPath><g clip-path="url(#round)">${at(40, 43, 0.33, animal(defs))}</g>`
  return svg(80, 80, defs, circle(40, 40, 40, defs.glow(light(ground, 0.5), ground, deep(ground, 0.15))) + face)
}
