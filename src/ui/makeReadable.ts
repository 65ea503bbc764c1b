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

/** The colours that show when the background of an element is painted on others. A gradient has several. */
function paintBackground({ backgroundColor, backgroundImage }: CSSStyleDeclaration, behind: string[]): string[] {
  const plain = behind.map((background) => paint(backgroundColor, background))
  const gradient = backgroundImage.match(/(rgba?|color)\([^()]*\)/g) ?? []
  return gradient.length > 0
    ? gradient.flatMap((colour) => plain.map((background) => paint(colour, background)))
    : plain
}

/** The colours behind an element of the app. */
const backgroundsOf = (element: Element): string[] =>
  paintBackground(getComputedStyle(element), element.parentElement ? backgroundsOf(element.parentElement) : ['#ffffff'])

/**
 * The colours behind the text of an element of the site. There are none on a picture, and none on a gradient for which the
 * site has chosen a text colour.
 */
function backgroundsIn(style: CSSStyleDeclaration, behind: string[], hasOwnColour: boolean): string[] {
  const { backgroundColor, backgroundImage } = style
  if (backgroundImage === 'none' && backgroundColor === 'rgba(0, 0, 0, 0)') return behind
  if (backgroundImage.includes('url(') || (backgroundImage !== 'none' && hasOwnColour)) return []
  const isOpaque = !/^rgba|\//.test(backgroundColor)
  return paintBackground(style, isOpaque ? ['#ffffff'] : behind)
}

/**
 * Drops the text colours that cannot be read on their background. If the colour around them cannot be read there either,
 * the text is black or white. Texts on pictures keep their colours, and texts on gradients those that the site has chosen.
 * Returns a function that restores the colours of the site.
 */
export function makeReadable(page: Element, host: Element): () => void {
  const changes: [element: Element, colour: string][] = []

  // `inherited` is the colour of the parent after the changes, and `before` the one that it has now.
  const visit = (element: Element, behind: string[], inherited: string, before: string): void => {
    const style = getComputedStyle(element)
    const { color } = style
    const hasOwnColour = color !== before || (element as HTMLElement).style.color !== ''
    const backgrounds = backgroundsIn(style, behind, hasOwnColour)
    let colour = color === before ? inherited : color
    if ((colour !== inherited || backgrounds !== behind) && !isReadable(colour, backgrounds))
      colour = isReadable(inherited, backgrounds) ? inherited : textColourOn(backgrounds)
    if (colour !== color) changes.push([element, colour === inherited ? 'inherit' : colour])
    for (const child of element.children) visit(child, backgrounds, colour, color)
  }

  const { color } = getComputedStyle(host)
  visit(page, backgroundsOf(host), color, color)
  const undo = changes.map(([element, colour]) => {
    const { style } = element as HTMLElement
    const before = style.color
    style.setProperty('color', colour, 'important')
    return () => style.setProperty('color', before)
  })
  return () => {
    for (const restore of undo) restore()
  }
}
