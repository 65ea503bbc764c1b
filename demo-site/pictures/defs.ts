const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))

/** All colours are written as #rrggbb. */
export function mix(from: string, to: string, share: number): string {
  const end = channels(to)
  const mixed = channels(from).map((value, index) => Math.round(value + ((end[index] ?? 0) - value) * share))
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`
}

export const light = (colour: string, share = 0.4): string => mix(colour, '#fff6dc', share)
export const deep = (colour: string, share = 0.4): string => mix(colour, '#17061f', share)

/** Collects the gradients of a drawing for its `<defs>`. Equal gradients are written once. */
export class Defs {
  #paints = new Map<string, string>()

  #paint(kind: string, attributes: string, colours: string[]): string {
    const stops = colours.map((colour, index) => {
      const [value, opacity] = colour.split('/')
      const offset = index === 0 ? '' : ` offset="${Math.round((index / (colours.length - 1)) * 100) / 100}"`
      return `<stop${offset} stop-color="${value}"${opacity ? ` stop-opacity="${opacity}"` : ''}/>`
    })
    const key = `${kind} ${attributes}>${stops.join('')}`
    const id = this.#paints.get(key) ?? `i${this.#paints.size}`
    this.#paints.set(key, id)
    return `url(#${id})`
  }

  /** From top to bottom. A colour can have an opacity: "#ffffff/.5". */
  down(...colours: string[]): string {
    return this.#paint('linearGradient', 'x2="0" y2="1"', colours)
  }

  across(...colours: string[]): string {
    return this.#paint('linearGradient', '', colours)
  }

  slant(...colours: string[]): string {
    return this.#paint('linearGradient', 'x2="1" y2="1"', colours)
  }

  /** A ball with light from the upper left. */
  round(...colours: string[]): string {
    return this.#paint('radialGradient', 'cx=".36" cy=".3" r=".72"', colours)
  }

  /** From the centre outwards. */
  glow(...colours: string[]): string {
    return this.#paint('radialGradient', '', colours)
  }

  get definitions(): string {
    const paints = [...this.#paints].map(([key, id]) => {
      const [kind] = key.split(' ')
      return `<${key.replace(' ', ` id="${id}" `)}</${kind}>`
    })
    return `<defs>${paints.join('')}</defs>`
  }
}
