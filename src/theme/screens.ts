import type { Colours } from './variables.ts'
import { wear } from './wear.ts'

// A look names the colours of each screen: its button, its fields, its tabs. `<Page colours="deposit">`, or
// `{...coloursFor('deposit')}` on any element of a page, gives them to all that stands in it, as the variables that
// `variables.ts` lists. Building blocks wear them by themselves; a style sheet says `background: var(--value)` or `color: var(--label)`.
// What could not be seen or read there gives way as little as needed, else the colours of the whole app stand in.

/** In a tile that is not selected, fill and text change places. */
const choice: Colours = {
  choice: 'colorRegistrationSelectedAccountType',
  'choice-ink': 'colorRegistrationUnSelectedAccountType',
  'other-choice': 'colorRegistrationUnSelectedAccountType',
  'other-choice-ink': 'colorRegistrationSelectedAccountType'
}

const register: Colours = {
  ...choice,
  button: 'colorRegisterScreenSubmitBtnBg',
  'button-ink': 'colorRegisterScreenSubmitBtnText',
  accent: ['colorRegistrationSelectedAccountType', 'colorRegisterScreenCheckBoxEnable'],
  'accent-ink': 'colorRegistrationUnSelectedAccountType',
  title: 'colorRegisterScreenHeader',
  label: 'colorRegisterScreenTextFieldHeader',
  field: 'colorRegisterScreenTextFieldFilledColor',
  'field-ink': 'colorRegisterScreenTextFieldInputText',
  'field-line': 'colorRegisterScreenTextFieldUnFocusedBorder',
  'field-focus': 'colorRegisterScreenTextFieldFocusedBorder',
  'field-hint': 'colorRegisterScreenTextFieldInputHint',
  'field-caret': 'colorRegisterScreenFocusedTextFieldCursor',
  check: ['colorRegisterScreenCheckBoxChecked', 'colorRegisterScreenCheckBoxEnable'],
  'check-line': 'colorRegisterScreenCheckBoxBorder'
}

const deposit: Colours = {
  ...choice,
  button: [
    'colorDepositScreenSubmitBtnBgGradient',
    'colorRegistrationSelectedAccountType',
    'colorDepositScreenSubmitBtnBg'
  ],
  'button-ink': 'colorRegistrationUnSelectedAccountType',
  'other-button': ['colorDepositScreenCancelBtnBgGradient', 'colorDepositScreenCancelBtnBg'],
  'extra-button': 'colorDepositScreenFilePickerOptionBtnBg',
  'extra-button-ink': 'colorDepositScreenFilePickerOptionBtnText',
  accent: ['colorDepositScreenRadioBoxSelected', 'colorRegistrationSelectedAccountType'],
  title: 'colorDepositScreenHeader',
  label: ['colorTransactionText', 'colorDepositScreenBankSectionHeader'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorDepositScreenTextFieldFilled',
  'field-ink': 'colorDepositScreenTextFieldsText',
  'field-line': 'colorDepositScreenTextFieldBorder',
  'field-hint': 'colorDepositScreenTextFieldsHint',
  'field-caret': 'colorDepositScreenTextFieldsCursor',
  check: 'colorDepositScreenTermsCheckBoxEnable',
  'check-line': 'colorDepositScreenTermsCheckBoxDisable',
  icon: 'colorDepositScreenBankDetailsContentIcon',
  link: ['colorDepositScreenFilePickerOptionBtnBg', 'colorDepositScreenHeader'],
  plate: ['colorDepositScreenContainerBgGradient', 'colorDepositScreenBankDetailBg'],
  'plate-ink': 'colorDepositScreenBankDetailHeaderText',
  value: 'colorDepositScreenBankDetailsContentBg',
  'value-ink': 'colorDepositScreenBankDetailContentText',
  line: 'colorFundScreenDivider',
  'card-line': ['colorDepositScreenBankTextBorder', 'colorDepositScreenBankSectionBorder']
}

const history: Colours = {
  ...choice,
  button: ['colorDepositScreenSubmitBtnBgGradient', 'colorDepositScreenSubmitBtnBg'],
  'busy-button': 'colorHistoryScreenSubmitBtnBg',
  accent: 'colorRegistrationSelectedAccountType',
  'accent-ink': 'colorRegistrationUnSelectedAccountType',
  title: 'colorTransferScreenHeader',
  label: ['colorTransactionText', 'colorDashboardDetailsText'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorHistoryScreenTextFieldFilledColor',
  'field-ink': 'colorHistoryScreenTextFieldInputText',
  'field-line': 'colorHistoryScreenTextFieldUnFocusedBorder',
  plate: [
    'colorTransactionPendingBg',
    'colorTransactionPendingBg2',
    'colorTransactionGradient',
    'colorHistoryScreenStatementListBg'
  ],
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
  'field-caret': 'colorDetailScreenCursor',
  plate: 'colorDetailsScreenWalletBg',
  'plate-ink': 'colorDetailScreenContentText'
}

const account: Colours = {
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
  'field-focus': 'colorLoginScreenTextFieldFocusedBorder',
  'field-caret': 'colorLoginScreenTextFieldFocusedCursor'
}

const promotionTab: Colours = {
  accent: ['colorPromoMenuSelectList', 'colorPromoMenuSelect'],
  'accent-ink': ['colorPromoMenuSelectText', 'colorPromoMenuText']
}

export const screens = {
  register,
  deposit,
  history,
  member,
  memberLevels: { ...member, plate: ['colorMemberLevelDecoration', 'colorDetailsScreenWalletBg'] },
  myPromotions: { ...member, label: 'colorDetailScreenUnSelectedTabText' },
  rebate: { ...history, button: 'colorSuccess', 'button-ink': 'colorBottomNavBarTextIcon' },
  account,
  /** The same panel for a player. */
  profile: {
    ...account,
    ground: ['colorProfileScreenBg', 'colorLoginBg'],
    icon: 'colorDetailsScreenHeaderIcons',
    loader: 'colorRefreshingBalanceCircle',
    value: 'colorDetailScreenReferalText',
    'value-ink': 'colorDetailsScreenHeaderIcons',
    plate: 'colorDetailsScreenWalletBg',
    'plate-ink': 'colorDialogBodyText'
  },
  benefits: {
    band: 'colorMemberBenefitDialogBg',
    'band-ink': 'colorMemberBenefitText1',
    accent: 'colorMemberBenefitBtnBg',
    label: 'colorMemberBenefitText1'
  },
  addAccount: {
    ...register,
    band: 'colorDepositDialogBg',
    button: 'colorDepositDialogSendButtonBg',
    'button-ink': 'colorRegisterScreenSubmitBtnText',
    'other-button': ['colorDepositDialogCancelButtonBgDecoration', 'colorDepositDialogCancelButtonBg']
  },
  pictureSource: {
    band: 'colorLoginBg',
    'band-ink': 'colorDepositScreenFilePickerOptionText',
    accent: 'colorDepositScreenFilePickerBg',
    'accent-ink': 'colorDepositScreenFilePickerOptionText'
  },
  /** The large view of a picture. */
  picture: {
    band: 'warningDialogBg',
    'band-ink': 'colorDialogHeaderText',
    icon: 'colorDashboardPopUpAdCloseIcon'
  },
  depositAccounts: {
    ...deposit,
    'extra-button': 'colorDepositScreenAddButtonDecoration',
    'extra-button-ink': 'colorDepositScreenAddButtonText'
  },
  pendingDeposit: {
    ...deposit,
    plate: 'colorTransactionPendingDetailsBg',
    'plate-ink': 'colorTransactionPendingDetailsText',
    button: 'colorTransactionPendingDetailsButtonBg',
    label: 'colorTransactionPendingDetailsText'
  },
  depositPromotion: {
    ...deposit,
    plate: 'colorDepositScreenPromotionDetailBg',
    'plate-ink': 'colorDepositScreenPromotionDetailHeaderText',
    value: ['colorDepositScreenCancelBtnBgGradient', 'colorDepositScreenPromotionDetailContentBg'],
    'value-ink': 'colorDepositScreenPromotionDetailContentText'
  },
  withdraw: {
    ...deposit,
    button: 'colorWithdrawalScreenSubmitBtnBg',
    'button-ink': 'colorWithdrawalScreenSubmitBtnText',
    choice: 'colorWithdrawalScreenSelectedAccountType',
    'choice-ink': 'colorWithdrawalScreenAccTypeSelectedText',
    'other-choice-ink': 'colorWithdrawalScreenSelectedAccountType',
    accent: ['colorWithdrawalScreenSelectedAccountType', 'colorWithdrawalScreenRadioBoxSelected'],
    'accent-ink': 'colorWithdrawalScreenAccTypeSelectedText',
    label: 'colorWithdrawalScreenTextFieldHeader',
    field: 'colorWithdrawalScreenTextFieldFilled',
    'field-ink': 'colorWithdrawalScreenTextFieldsText',
    'field-line': 'colorWithdrawalScreenTextFieldBorder',
    'field-focus': 'colorWithdrawalScreenTextFieldFocusedBorder',
    'field-hint': 'colorWithdrawalScreenTextFieldsHint',
    'field-caret': 'colorWithdrawalScreenTextFieldsCursor',
    plate: 'colorWithdrawalScreenContainerBg',
    'plate-ink': 'colorWithdrawalScreenTextFieldsText'
  },
  promotions: {
    ...promotionTab,
    button: 'colorPromoMoreInfoBtn',
    'button-ink': 'colorPromoMoreInfoBtnTxt',
    'other-button': 'colorPromoApplyNowBtn',
    'other-button-ink': 'colorPromoApplyNowBtnTxt',
    title: 'colorHeaderTxt',
    label: 'colorPromotionScreenItemHeader',
    tab: 'colorPromotionScreenItemHeader',
    plate: ['colorPromotionScreenItemBgGradient', 'colorPromotionScreenItemBg'],
    'plate-ink': 'colorPromotionScreenItemExpandText'
  },
  promotionTabs: {
    ...promotionTab,
    ground: 'colorPromoMenuUnSelect',
    'ground-ink': 'colorPromoMenuText'
  },
  promotion: {
    band: 'colorPopUpBg',
    'band-ink': 'colorHeaderTxt',
    icon: 'colorPopUpCloseIcon',
    label: 'colorPromoMoreInfoBtnTxt',
    link: 'colorPromotionScreenItemHeader'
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
    'extra-button': 'colorInboxScreenOptionDeleteBtnBg',
    'extra-button-ink': 'colorInboxScreenOptionsTextAndIcons',
    check: 'colorDepositScreenTermsCheckBoxEnable',
    accent: 'colorInboxScreenPaginationBtnBg',
    'accent-ink': 'colorInboxScreenPaginationBtnTxt',
    title: 'colorInboxScreenMsgUnReadedHead',
    label: 'colorInboxScreenMsgUnReadedTopicText',
    tab: 'colorMemoScreenMenuSelectText',
    'field-ink': 'colorInboxScreenSelectAllMsgText',
    'field-line': 'colorInboxScreenEditTxtBorder',
    'field-caret': 'colorInboxScreenCursor',
    plate: 'colorMemoScreenMsgUnReadedBg',
    'plate-ink': 'colorInboxScreenMsgContentUnReadedText',
    value: 'colorInboxScreenMsgAllPlayerUnReadedBg',
    'value-ink': 'colorInboxScreenMsgAllPlayerUnReadedText',
    row: 'colorInboxScreenMsgAttachNameBg',
    'row-ink': 'colorInboxScreenMsgAttachNameTextAndIcons'
  },
  announcements: {
    plate: 'colorAutoMemoListItemBg',
    'plate-ink': 'colorAutoMemoListItemHeaderText',
    'card-line': 'colorAutoMemoListItemBorder',
    bar: 'colorAutoMemoListItemHighLighterColor',
    value: 'colorAutoMemoListItemInnerContentBg',
    'value-ink': 'colorAutoMemoScreenHintText',
    row: 'colorAutoMemoScreenTileOptionBg',
    'row-ink': 'colorAutoMemoScreenTileName'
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
  banks: {
    title: 'colorInfoScreenContentHeader',
    plate: 'colorInfoScreenBankingTableBg',
    'plate-ink': 'colorInfoScreenBankingText',
    label: 'colorInfoScreenBankingHighlightedText',
    value: 'colorInfoScreenBankingTableHeaderBg',
    'value-ink': 'colorInfoScreenBankingHeaderText',
    line: 'colorInfoScreenBankingTableBorder'
  },
  contact: {
    title: 'colorContactUsScreenHeader',
    label: 'colorContactUsDesc',
    plate: ['colorTableContact', 'colorContactUsTable'],
    'plate-ink': 'colorContactUsItems',
    value: 'colorContactUsTableItemBg',
    'value-ink': 'colorContactUsItems',
    'field-line': 'colorRegisterScreenTextFieldUnFocusedBorder',
    'field-focus': 'colorRegisterScreenTextFieldFocusedBorder'
  },
  rewardsTabs: {
    band: 'colorAppBar',
    'band-ink': 'colorAppBarIcon',
    label: 'colorAppBarIcon',
    tab: 'colorAppBarIcon'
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
    ground: 'colorPokerDownloadPageMainContianerBg',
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
    accent: 'colorRadioOptionChecked',
    'field-ink': 'colorRadioOptionText',
    button: 'colorProviderDialogApplyBtnColor',
    'button-ink': 'colorProviderDialogApplyBtnTxtColor',
    'other-button': 'colorProviderDialogCloseBtnBg'
  }
} satisfies Record<string, Colours>

export type ScreenColours = keyof typeof screens

export const coloursFor = (screen: ScreenColours | undefined) => screen && wear(screen, screens[screen])
