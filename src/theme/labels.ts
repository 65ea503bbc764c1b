import type { JsonRecord } from '@/core/read.ts'
import { average, coloursOf, pageColours, readablePair } from './colour.ts'

// Some looks put a text where nobody can read it: white on yellow, pale blue on white. Whoever draws on one of these
// fills says `color: var(--on-<fill>)` and gets the look's own colour, or what comes near it and can be read.

/** Fills with what stands on them, white if no key is named: large signs and bold words here, all else below. */
const bold = {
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

const plain = {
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

/** The look with the fills that have to give way, and the colours that stand on all of them. */
export function labelsOf(look: JsonRecord): { fills: JsonRecord; textColours: [name: string, colour: string][] } {
  const palette: JsonRecord = {
    ...look,
    colorDashBoardLoginBtnBg: look.colorDashBoardLoginBtnBg ?? silver,
    colorDashBoardJoinBnBg: look.colorDashBoardJoinBnBg ?? silver
  }
  const beneath = average(pageColours(palette))
  const pairs = [bold, plain].flatMap((table) =>
    Object.entries(table).flatMap(([key, label]) => {
      if (coloursOf(palette[key]).length === 0) return []
      const [own] = [label].flat().flatMap((name) => coloursOf(palette[name], beneath))
      const [fill, textColour] = readablePair(palette[key], own, { beneath, contrast: table === bold ? 3 : 4.5 })
      return [{ key, fill, textColour }]
    })
  )
  return {
    fills: Object.fromEntries(pairs.map(({ key, fill }) => [key, fill])),
    textColours: pairs.map(({ key, textColour }) => [`--on-${key}`, textColour])
  }
}
