import type { JsonRecord } from '@/core/read.ts'
import { average, coloursOf, pageColours, readablePair } from './colour.ts'
import type { Palette, ThemeKey } from './variables.ts'

// Some themes have texts that nobody can read: white on yellow, pale blue on white. So a style sheet that uses one of the
// fills below takes the text colour from `var(--on-<fill>)`: the theme's own, adjusted if it is not readable.

type LabelKeys = Partial<Record<ThemeKey, ThemeKey | ThemeKey[]>>

/** Fills with large icons or bold text on them, and the keys of its colour. Without a key it is white. */
const boldLabels: LabelKeys = {
  colorAppBar: 'colorAppBarIcon',
  colorDashBoardJoinBnBg: 'colorDahBoardJoinBtnText',
  colorDashBoardJoinBtnBgGradient: 'colorDahBoardJoinBtnText',
  colorDashBoardLoginBtnBg: 'colorDashBoardLoginBtnText',
  colorDashBoardLoginBtnBgGradient: 'colorDashBoardLoginBtnText',
  colorDashboardMenuGradient: 'colorDashboardMenuGameText',
  colorDashBoardMenuGradinet: 'colorDashboardMenuGameText',
  colorDashBoardWelcomeSectionBg: 'colorDashBoardWelcomeText',
  colorDashBoardWelcomeSectionGradient: 'colorDashBoardWelcomeText',
  colorDialogButton: 'colorDialogButtonText',
  colorDialogCancelButton: 'colorDialogCancelButtonText',
  colorFundsFloatingActionButtonBg: 'colorFundsFloatingActionButtonTextIcon',
  colorInsideArrowbg: 'colorDashboardScreollControllerArrowIcon',
  colorLanguageDialogHeaderBg: ['colorLanguageHeaderText', 'colorLanguageHeaderAndBodyText'],
  colorPlayNowDialogOptionBtnBg: 'colorPlayNowDialogOptionBtnText'
}

/** Fills with small text on them. */
const smallLabels: LabelKeys = {
  colorBalanceBg: 'colorBalance',
  colorBalanceRefresh: 'colorBalance',
  colorBottomNavBarBg: 'colorBottomNavBarTextIcon',
  colorBottomNavBarPopoversBg: 'colorBottomNavBarPopoversTextIcon',
  colorDashboardGameTileTextBg: 'colorHotGamesText',
  colorDashBoardMenu: 'colorDashboardMenuGameIcon',
  colorDepositWithdrawBg: 'colorProductAdvantagesSectionText',
  colorHistoryScreenResultStatusCancelledBg: [],
  colorHistoryScreenResultStatusConfirmedBg: [],
  colorHistoryScreenResultStatusOthersBg: [],
  colorHotGamesBg: 'colorHotGamesText',
  colorLoginBg: 'colorLoginHeader',
  colorMenuSelect: 'colorMenuItem',
  colorMenuUnSelect: 'colorMenuItem',
  colorNewGamesBg: 'colorNewGamesText',
  colorPlayNowDialogBg: 'colorPlayNowDialogText',
  colorProviderScreenMenuItemSelectedBg: 'colorProviderScreenMenuItemText',
  colorProviderScreenMenuItemUnSelectedBg: 'colorProviderScreenMenuItemText',
  colorRegisterScreenDropDownedContainerBg: 'colorDepositScreenDropDownedContainerText',
  colorSplashBgOne: 'colorNotificationIconText',
  colorSubMenuBg: 'colorSubMenuItem',
  languageDialogBg: 'languageDialogCountryText',
  warningDialogBg: 'colorDialogHeaderText'
}

/** "Login" and "Join" in themes that have no colours for them. */
const silver = {
  gradient: {
    type: 'linear',
    colors: ['#A5A3A1', '#FEFEFE', '#ADABA9', '#FFFFFF'],
    begin: { x: 0, y: -1 },
    end: { x: 0, y: 1 }
  }
}

/** The fills, some of them adjusted to the text on them, and the variables with the text colours. */
export function labelsOf(theme: Palette): { fills: JsonRecord; textColours: [name: string, colour: string][] } {
  const palette: JsonRecord = {
    ...theme,
    colorDashBoardLoginBtnBg: theme.colorDashBoardLoginBtnBg ?? silver,
    colorDashBoardJoinBnBg: theme.colorDashBoardJoinBnBg ?? silver
  }
  const beneath = average(pageColours(palette))
  const pairs = [boldLabels, smallLabels].flatMap((table) =>
    Object.entries(table).flatMap(([key, labelKeys]) => {
      if (coloursOf(palette[key]).length === 0) return []
      const [label] = [labelKeys].flat().flatMap((name) => coloursOf(palette[name], beneath))
      const [fill, textColour] = readablePair(palette[key], label, {
        beneath,
        contrast: table === boldLabels ? 3 : 4.5
      })
      return [{ key, fill, textColour }]
    })
  )
  return {
    fills: Object.fromEntries(pairs.map(({ key, fill }) => [key, fill])),
    textColours: pairs.map(({ key, textColour }) => [`--on-${key}`, textColour])
  }
}
