import type { Colours } from './variables.ts'
import { wear } from './wear.ts'

// A look names the colours of each screen: its button, its fields, its tabs. `<Page colours="deposit">`, or
// `{...coloursFor('deposit')}` on any element of a page, gives them to all that stands in it, as the variables that
// `variables.ts` lists. Building blocks wear them by themselves; a style sheet says `background: var(--value)` or `color: var(--label)`.
// What could not be seen or read there gives way as little as needed, else the colours of the whole app stand in.

const register: Colours = {
  button: 'colorRegisterScreenSubmitBtnBg',
  'button-ink': 'colorRegisterScreenSubmitBtnText',
  accent: ['colorRegistrationSelectedAccountType', 'colorRegisterScreenCheckBoxEnable'],
  'accent-ink': 'colorRegistrationUnSelectedAccountType',
  title: 'colorRegisterScreenHeader',
  label: 'colorRegisterScreenTextFieldHeader',
  field: 'colorRegisterScreenTextFieldFilledColor',
  'field-ink': 'colorRegisterScreenTextFieldInputText',
  'field-line': 'colorRegisterScreenTextFieldUnFocusedBorder',
  'field-focus': 'colorRegisterScreenTextFieldFocusedBorder'
}

const deposit: Colours = {
  button: [
    'colorDepositScreenSubmitBtnBgGradient',
    'colorRegistrationSelectedAccountType',
    'colorDepositScreenSubmitBtnBg'
  ],
  'button-ink': 'colorRegistrationUnSelectedAccountType',
  'other-button': ['colorDepositScreenCancelBtnBgGradient', 'colorDepositScreenCancelBtnBg'],
  accent: ['colorDepositScreenRadioBoxSelected', 'colorRegistrationSelectedAccountType'],
  title: 'colorDepositScreenHeader',
  label: ['colorTransactionText', 'colorDepositScreenBankSectionHeader'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorDepositScreenTextFieldFilled',
  'field-ink': 'colorDepositScreenTextFieldsText',
  'field-line': 'colorDepositScreenTextFieldBorder',
  plate: ['colorDepositScreenContainerBgGradient', 'colorDepositScreenBankDetailBg'],
  'plate-ink': 'colorDepositScreenBankDetailHeaderText',
  value: 'colorDepositScreenBankDetailsContentBg',
  'value-ink': 'colorDepositScreenBankDetailContentText',
  line: 'colorFundScreenDivider'
}

const history: Colours = {
  button: ['colorDepositScreenSubmitBtnBgGradient', 'colorDepositScreenSubmitBtnBg'],
  accent: 'colorRegistrationSelectedAccountType',
  'accent-ink': 'colorRegistrationUnSelectedAccountType',
  title: 'colorTransferScreenHeader',
  label: ['colorTransactionText', 'colorDashboardDetailsText'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorHistoryScreenTextFieldFilledColor',
  'field-ink': 'colorHistoryScreenTextFieldInputText',
  'field-line': 'colorHistoryScreenTextFieldUnFocusedBorder',
  plate: ['colorTransactionGradient', 'colorHistoryScreenStatementListBg'],
  'plate-ink': 'colorHistoryScreenResultText',
  line: 'colorFundScreenDivider'
}

const member: Colours = {
  button: ['colorDetailScreenOkBtnBgGradient', 'colorDetailScreenOkBtnBg'],
  'button-ink': 'colorDetailScreenOkBtnTxt',
  accent: 'colorDetailScreenSelectedTab',
  'accent-ink': 'colorDetailScreenSelectedTabText',
  title: 'colorContactUsScreenHeader',
  label: 'colorDetailScreenContentText',
  tab: 'colorDetailScreenSelectedTab',
  field: 'colorDetailScreenTextFields',
  'field-ink': 'colorDetailScreenTextFieldsText',
  'field-line': 'colorDetailScreenTextFieldBorder',
  'field-focus': 'colorDetailScreenTextFieldFocusedBorder',
  plate: 'colorDetailsScreenWalletBg',
  'plate-ink': 'colorDetailScreenContentText'
}

export const screens = {
  register,
  deposit,
  history,
  member,
  account: {
    ground: 'colorLoginBg',
    'ground-ink': 'colorLoginHeader',
    amount: 'colorLoginScreenHeaderIcon',
    tab: 'colorLoginScreenRedirectionText',
    button: 'colorLoginButtonBg',
    'button-ink': 'colorLoginButtonTxt',
    title: 'colorLoginHeader',
    label: 'colorLoginScreenLabelText',
    field: 'colorLoginScreenTextFieldUnfocusedBg',
    'field-ink': 'colorLoginScreenInputTextColor',
    'field-line': 'colorLoginScreenTextFieldUnfocusedBorder',
    'field-focus': 'colorLoginScreenTextFieldFocusedBorder'
  },
  withdraw: {
    ...deposit,
    button: 'colorWithdrawalScreenSubmitBtnBg',
    'button-ink': 'colorWithdrawalScreenSubmitBtnText',
    accent: ['colorWithdrawalScreenSelectedAccountType', 'colorWithdrawalScreenRadioBoxSelected'],
    'accent-ink': 'colorWithdrawalScreenAccTypeSelectedText',
    label: 'colorWithdrawalScreenTextFieldHeader',
    field: 'colorWithdrawalScreenTextFieldFilled',
    'field-ink': 'colorWithdrawalScreenTextFieldsText',
    'field-line': 'colorWithdrawalScreenTextFieldBorder',
    'field-focus': 'colorWithdrawalScreenTextFieldFocusedBorder',
    plate: 'colorWithdrawalScreenContainerBg',
    'plate-ink': 'colorWithdrawalScreenTextFieldsText'
  },
  promotions: {
    button: 'colorPromoMoreInfoBtn',
    'button-ink': 'colorPromoMoreInfoBtnTxt',
    'other-button': 'colorPromoApplyNowBtn',
    'other-button-ink': 'colorPromoApplyNowBtnTxt',
    accent: ['colorPromoMenuSelectList', 'colorPromoMenuSelect'],
    'accent-ink': ['colorPromoMenuSelectText', 'colorPromoMenuText'],
    title: 'colorHeaderTxt',
    label: 'colorPromotionScreenItemHeader',
    tab: 'colorPromotionScreenItemHeader',
    plate: ['colorPromotionScreenItemBgGradient', 'colorPromotionScreenItemBg'],
    'plate-ink': 'colorPromotionScreenItemExpandText'
  },
  referral: {
    ...history,
    button: 'colorDepositScreenSubmitBtnBg',
    title: 'colorContactUsScreenHeader',
    label: 'colorDashboardDetailsText',
    value: 'colorReferralScreenTableContentHighLight',
    'value-ink': 'colorReferralScreenTableContentHighLightText',
    plate: 'colorInfoScreenReferralBg',
    'plate-ink': 'colorReferralScreenContentText'
  },
  inbox: {
    button: 'colorInboxScreenOptionDoneBtnBg',
    'button-ink': 'colorInboxScreenOptionsTextAndIcons',
    'other-button': 'colorInboxScreenOptionDeleteBtnBg',
    'other-button-ink': 'colorInboxScreenOptionsTextAndIcons',
    accent: 'colorInboxScreenPaginationBtnBg',
    'accent-ink': 'colorInboxScreenPaginationBtnTxt',
    title: 'colorInboxScreenMsgUnReadedHead',
    label: 'colorInboxScreenMsgUnReadedTopicText',
    tab: 'colorMemoScreenMenuSelectText',
    'field-ink': 'colorInboxScreenSelectAllMsgText',
    'field-line': 'colorInboxScreenEditTxtBorder',
    plate: 'colorMemoScreenMsgUnReadedBg',
    'plate-ink': 'colorInboxScreenMsgContentUnReadedText',
    value: 'colorInboxScreenMsgAllPlayerUnReadedBg',
    'value-ink': 'colorInboxScreenMsgAllPlayerUnReadedText'
  },
  information: {
    accent: ['colorInfoScreenHeaderMenuSelectBgGradient', 'colorInfoScreenHeaderMenuSelectBg'],
    'accent-ink': 'colorInfoScreenHeaderMenuSelectText',
    title: 'colorInfoScreenContentHeader',
    label: 'colorInfoScreenSubMenuText',
    tab: 'colorInfoScreenHeaderMenuSelectText',
    plate: 'colorInfoScreenSubMenuContainerBg',
    'plate-ink': 'colorInfoScreenSubMenuExpandItemText',
    value: 'colorInfoScreenBankingTableHeaderBg',
    'value-ink': 'colorInfoScreenBankingHeaderText',
    line: 'colorInfoScreenBankingTableBorder'
  },
  contact: {
    title: 'colorContactUsScreenHeader',
    label: 'colorContactUsDesc',
    plate: 'colorContactUsTable',
    'plate-ink': 'colorContactUsItems',
    value: 'colorContactUsTableItemBg',
    'value-ink': 'colorContactUsItems',
    'field-line': 'colorRegisterScreenTextFieldUnFocusedBorder',
    'field-focus': 'colorRegisterScreenTextFieldFocusedBorder'
  },
  lottery: {
    title: 'colorDashBoardGamesHeader',
    plate: 'colorLotteryResultsContainer',
    'plate-ink': 'colorDashboardDetailsText'
  },
  tournament: {
    'title-bar': 'colorAppBar',
    'title-bar-ink': 'colorAppBarIcon',
    title: 'colorRegisterScreenTextFieldHeader',
    tab: 'colorAppBarIcon',
    label: 'colorRegisterScreenTextFieldHeader'
  },
  games: {
    title: 'colorGameScreenHeader',
    label: 'colorNoGameText'
  },
  studios: {
    band: 'colorProviderScreenMenuBg',
    title: 'colorProviderScreenHeader',
    row: 'colorProviderScreenMenuArrowBg',
    'row-ink': 'colorProviderScreenMenuArrowIcon'
  },
  studioGames: {
    accent: 'colorProviderScreenCategorySelectedItem',
    tab: 'colorProviderScreenCategorySelectedItem',
    label: 'colorProviderScreenCategoryUnSelectedItem',
    line: 'colorProviderScreenDivider'
  },
  pokerClient: {
    button: 'colorPokerDownloadPageButtonBg',
    'button-ink': 'colorPokerDownloadPageButtonText',
    accent: 'colorPokerDownloadPageButtonBg',
    'accent-ink': 'colorPokerDownloadPageButtonText',
    title: 'colorPokerDownloadPageMainHeaderText',
    plate: 'colorPokerDownloadPageSubContianerBg',
    'plate-ink': 'colorPokerDownloadPageSubContianerText',
    value: 'colorPokerDownloadPageChangePasswordBg',
    'field-ink': 'colorPokerDownloadPageChangePasswordTextFieldText',
    'field-line': 'colorPokerDownloadPageChangePasswordTextFieldBorder'
  },
  slotClient: {
    button: 'colorDownloadBtn',
    'other-button': 'colorConfirmBtnBg',
    accent: 'colorDownloadBtn',
    title: 'colorHowtoPlayText',
    'title-bar': 'colorPinkDarkBg',
    row: 'colorPinkBg',
    plate: 'colorStepsBg',
    value: 'colorUserDetailsBg'
  },
  gameFilter: {
    band: 'colorProviderDialogBgColor',
    button: 'colorProviderDialogApplyBtnColor',
    'button-ink': 'colorProviderDialogApplyBtnTxtColor',
    'other-button': 'colorProviderDialogCloseBtnBg'
  }
} satisfies Record<string, Colours>

export type ScreenColours = keyof typeof screens

export const coloursFor = (screen: ScreenColours | undefined) => screen && wear(screen, screens[screen])
