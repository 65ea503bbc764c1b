import { type JsonRecord, record } from '@/core/read.ts'

// Some looks put a text or an icon where nobody can read it: white on yellow, pale blue on white. A component that
// draws on one of these fills says `color: var(--on-<fill>)` and gets the look's own colour, or black or white. Where
// even that leaves little contrast to spare, `--quiet-<fill>` keeps side notes from fading, and `--shade-<fill>` is the
// colour that a box on the fill may be tinted with.

interface Standing {
  ink: string
  /** Large signs need less, but not on a picture. */
  contrast?: number
  /** A picture that some looks lay over the fill. */
  picture?: string
  /** A gradient that some looks lay over the fill. */
  coveredBy?: string
  /** The colour that the fill runs into. */
  endsIn?: string
  /** What a see-through fill lies on, unless it is the page. */
  over?: string
}

/** Each fill with the colour that the looks mean to stand on it. */
const standsOn: Record<string, Standing> = {
  colorAppBar: { ink: 'colorAppBarIcon', contrast: 3, picture: 'appBarBackgroundImage' },
  colorAppBgOne: { ink: 'colorDashboardDetailsText', endsIn: 'colorAppBgTwo' },
  colorBalanceBg: { ink: 'colorBalance' },
  colorBottomNavBarBg: { ink: 'colorBottomNavBarTextIcon' },
  colorBottomNavBarPopoversBg: { ink: 'colorBottomNavBarPopoversTextIcon' },
  colorDashBoardJoinBnBg: { ink: 'colorDahBoardJoinBtnText' },
  colorDashBoardJoinBtnBgGradient: { ink: 'colorDahBoardJoinBtnText' },
  colorDashBoardLoginBtnBg: { ink: 'colorDashBoardLoginBtnText' },
  colorDashBoardLoginBtnBgGradient: { ink: 'colorDashBoardLoginBtnText' },
  colorDashboardGameTileTextBg: { ink: 'colorHotGamesText' },
  colorDashboardMenuGradient: { ink: 'colorDashboardMenuGameText' },
  colorDashBoardMenuGradinet: { ink: 'colorDashboardMenuGameText' },
  colorDashBoardWelcomeSectionBg: { ink: 'colorDashBoardWelcomeText' },
  colorDialogButton: { ink: 'colorDialogButtonText' },
  colorDialogCancelButton: { ink: 'colorDialogCancelButtonText' },
  colorFundsFloatingActionButtonBg: { ink: 'colorFundsFloatingActionButtonTextIcon', contrast: 3 },
  colorGameTileNameFieldBg: { ink: 'colorGameTileNameText', over: 'colorProviderScreenMenuItemSelectedBg' },
  colorHkbBg1: { ink: 'colorHkbText2' },
  colorHkbBg2: { ink: 'colorHkbText1' },
  colorHkgbBg: { ink: 'colorMainTitle' },
  colorHotGamesBg: { ink: 'colorHotGamesText' },
  colorLastwithdraw2: { ink: 'colorProductAdvantagesSectionText' },
  colorInsideArrowbg: { ink: 'colorDashboardScreollControllerArrowIcon', contrast: 3 },
  colorLanguageDialogHeaderBg: { ink: 'colorLanguageHeaderText', over: 'languageDialogBg' },
  colorLoginBg: { ink: 'colorLoginHeader' },
  colorLotteryResultsContainer: { ink: 'colorDashboardDetailsText' },
  colorMenuSelect: { ink: 'colorMenuItem' },
  colorMenuUnSelect: { ink: 'colorMenuItem', coveredBy: 'menuGradient' },
  colorNewGamesBg: { ink: 'colorNewGamesText' },
  colorPlayNowDialogBg: { ink: 'colorPlayNowDialogText' },
  colorPlayNowDialogOptionBtnBg: { ink: 'colorPlayNowDialogOptionBtnText' },
  colorProductAdvantageInnerSectionBg: { ink: 'colorProductAdvantagesSectionText' },
  colorProviderScreenMenuItemSelectedBg: { ink: 'colorProviderScreenMenuItemText' },
  colorProviderScreenMenuItemUnSelectedBg: { ink: 'colorProviderScreenMenuItemText' },
  colorSplashBgOne: { ink: 'colorNotificationIconText', endsIn: 'colorSplashBgTwo' },
  colorSubMenuBg: { ink: 'colorSubMenuItem' },
  colorTitleContainerBg: { ink: 'colorTitleText' },
  colorTopPlayerDecoration: { ink: 'colorProductAdvantagesSectionText' },
  languageDialogBg: { ink: 'colorLanguageBodyText' },
  warningDialogBg: { ink: 'colorDialogHeaderText' }
}

export function inksOf(palette: JsonRecord): [name: string, value: string][] {
  return Object.entries(standsOn).flatMap(
    ([fill, { ink, contrast = 4.5, picture = '', coveredBy = '', endsIn = '', over = 'colorAppBgOne' }]) => {
      const [beneath] = coloursOf(palette[over])
      const fills = [palette[coveredBy] ?? palette[fill], palette[endsIn]].flatMap((value) => coloursOf(value, beneath))
      if (fills.length === 0) return []
      const worst = (colour: string) => Math.min(...fills.map((fill) => contrastOf(colour, fill)))
      const [own] = coloursOf(palette[ink])
      const safe = worst('#ffffff') >= worst('#000000') ? '#ffffff' : '#000000'
      const colour = own && worst(own) >= (palette[picture] ? 4.5 : contrast) ? own : safe
      if (worst(colour) >= 7) return [[`--on-${fill}`, colour]]
      return [
        [`--on-${fill}`, colour],
        [`--quiet-${fill}`, '1'],
        [
          `--shade-${fill}`,
          contrastOf(colour, '#000000') > contrastOf(fills[0] ?? '', '#000000') ? '#000000' : '#ffffff'
        ]
      ]
    }
  )
}

/** Gradients that titles are painted with, and what stands in for them where a look has none. */
const titlePaints = {
  colorDashboardHeaderText: ['#055aff', '#86bff4'],
  colorDashboardTitleText: ['#fed569', '#b97d00']
}

/** A title that would vanish on its page is painted with the ink of the page instead, and so is the line at its foot. */
export function titlesOf(palette: JsonRecord): [name: string, value: string][] {
  const page = [palette.colorAppBgOne ?? '#26384d', palette.colorAppBgTwo].flatMap((value) => coloursOf(value))
  const isLost = (value: unknown, contrast: number) =>
    coloursOf(value).some((colour) => page.some((ground) => contrastOf(colour, ground) < contrast))
  const titles = Object.entries(titlePaints)
    .filter(([key, absent]) => isLost(palette[key] ?? absent, 2))
    .map(([key]): [string, string] => [`--${key}`, 'linear-gradient(currentcolor, currentcolor)'])
  const isFootLost = isLost(palette.colorAppVersionText ?? '#ccbc98', 4.5)
  return isFootLost ? [...titles, ['--colorAppVersionText', 'currentcolor']] : titles
}

/** The colours of a fill, be it one colour, a gradient or a decoration, as they look on what lies beneath. */
function coloursOf(value: unknown, beneath = '#000000'): string[] {
  const { border: _, boxShadow: __, ...fill } = record(value)
  const found = JSON.stringify(Object.keys(fill).length > 0 ? fill : (value ?? '')).match(/#[\da-f]{6,8}/gi) ?? []
  return found.map((colour) => {
    if (colour.length < 9) return colour.toLowerCase()
    const opacity = Number.parseInt(colour.slice(1, 3), 16) / 255
    const below = partsOf(beneath)
    return colourOf(partsOf(`#${colour.slice(3)}`).map((part, at) => part * opacity + (below[at] ?? 0) * (1 - opacity)))
  })
}

/** How much red, green and blue a colour has, up to 255 of each. */
export const partsOf = (colour: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))

export const colourOf = (parts: number[]): string =>
  `#${parts.map((part) => Math.floor(part).toString(16).padStart(2, '0')).join('')}`

export function contrastOf(one: string, other: string): number {
  const [darker = 0, lighter = 0] = [one, other].map(luminance).sort((a, b) => a - b)
  return (lighter + 0.05) / (darker + 0.05)
}

function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = partsOf(colour).map((part) => {
    const share = part / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}
