import { share } from '../share.ts'
import { deep, Ink, light } from './ink.ts'
import { fox, lion, tiger, wolf } from './motifs/animals.ts'
import { owl, parrot } from './motifs/birds.ts'
import { cat, elephant, monkey, panda, rabbit } from './motifs/gentle.ts'
import { at, disc, svg } from './shapes.ts'
import type { Motif } from './subjects.ts'

const animals: Motif[] = [fox, lion, tiger, wolf, owl, parrot, cat, elephant, monkey, panda, rabbit]
const grounds = ['#5ac8ff', '#ffb84a', '#8ae07a', '#ff8ab0', '#b79aff', '#5ae0c8', '#ffe06a']

/** The profile picture of a player. */
export function drawAvatar(name: string): string {
  const ink = new Ink()
  const animal = animals[Math.floor(share(name, 'animal') * animals.length)] ?? panda
  const ground = grounds[Math.floor(share(name, 'ground') * grounds.length)] ?? '#5ac8ff'
  const face = `<clipPath id="round"><circle cx="40" cy="40" r="40"/></clipPath><g clip-path="url(#round)">${at(40, 43, 0.33, animal(ink))}</g>`
  return svg(80, 80, ink, disc(40, 40, 40, ink.glow(light(ground, 0.5), ground, deep(ground, 0.15))) + face)
}
