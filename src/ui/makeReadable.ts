import { contrastOf, textColourOn } from '@/theme/colour.ts'

// The colours of the site's texts were chosen for its web page. In the app, the background depends on the theme.

/** With less contrast, a text can hardly be told from its background. */
const minContrast = 2.8

const canvas = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })
const painted = new Map<string, string>()

/** The colour that shows when a colour, as CSS writes it, is painted on another. */
function paint(colour: string, background: string): string {
  const key = `${colour} ${background}`
  const known = painted.get(key)
  if (known || !canvas) return known ?? background
  for (const fill of [background, colour]) {
    canvas.fillStyle = fill
    canvas.fillRect(0, 0, 1, 1)
  }
  const [red = 0, green = 0, blue = 0] = canvas.getImageData(0, 0, 1, 1).data
  const result = `#${[red, green, blue].map((part) => part.toString(16).padStart(2, '0')).join('')}`
  painted.set(key, result)
  return result
}

const isReadable = (colour: string, backgrounds: string[]) =>
  backgrounds.every((background) => contrastOf(paint(colour, background), background) >= minContrast)

/** The colours behind an element of the app. A gradient has several. */
function backgroundsOf(element: Element): string[] {
  const { backgroundColor, backgroundImage } = getComputedStyle(element)
  const behind = element.parentElement ? backgroundsOf(element.parentElement) : ['#ffffff']
  const plain = behind.map((background) => paint(backgroundColor, background))
  const gradient = backgroundImage.match(/(rgba?|color)\([^()]*\)/g) ?? []
  return gradient.length > 0
    ? gradient.flatMap((colour) => plain.map((background) => paint(colour, background)))
    : plain
}

/** The colours behind the text of an element of the site. There are none if it is on a picture or a gradient. */
function backgroundsIn({ backgroundColor, backgroundImage }: CSSStyleDeclaration, behind: string[]): string[] {
  if (backgroundImage !== 'none') return []
  if (backgroundColor === 'rgba(0, 0, 0, 0)') return behind
  const isOpaque = !/^rgba|\//.test(backgroundColor)
  return (isOpaque ? ['#ffffff'] : behind).map((background) => paint(backgroundColor, background))
}

/**
 * Drops the text colours that cannot be read on their background. If the colour around them cannot be read there either,
 * the text is black or white. Texts on pictures and gradients keep their colours.
 */
export function makeReadable(page: Element, host: Element): void {
  const changes: [element: Element, colour: string][] = []

  // `inherited` is the colour of the parent after the changes, and `before` the one that it has now.
  const visit = (element: Element, behind: string[], inherited: string, before: string): void => {
    const style = getComputedStyle(element)
    const { color } = style
    const backgrounds = backgroundsIn(style, behind)
    let colour = color === before ? inherited : color
    if ((colour !== inherited || backgrounds !== behind) && !isReadable(colour, backgrounds))
      colour = isReadable(inherited, backgrounds) ? inherited : textColourOn(backgrounds)
    if (colour !== color) changes.push([element, colour === inherited ? 'inherit' : colour])
    for (const child of element.children) visit(child, backgrounds, colour, color)
  }

  const { color } = getComputedStyle(host)
  visit(page, backgroundsOf(host), color, color)
  for (const [element, colour] of changes) (element as HTMLElement).style.setProperty('color', colour, 'important')
}
