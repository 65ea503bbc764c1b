import { colourProps } from './colourProps.ts'
import type { Colours } from './variables.ts'

// A theme has colours for each screen: its buttons, fields and tabs. `<Page colours="deposit">` applies them to a page and
// `{...coloursFor('deposit')}` to an element, as the CSS variables in `variables.ts`. The components of `src/ui` use these
// variables already. Colours that are not visible or readable are adjusted or replaced by the defaults of the app.
//
// In a list of keys, the first one counts that the theme has and that is visible on the background. To change this colour
// alone, give the theme the first key of the list: the others also colour other screens.

/** A tile that is not selected has the fill and the text colour swapped. */
const choice: Colours = {
  choice: 'colorRegistrationSelectedAccountType',
  'on-choice': 'colorRegistrationUnSelectedAccountType',
  'other-choice': 'colorRegistrationUnSelectedAccountType',
  'on-other-choice': 'colorRegistrationSelectedAccountType'
}

const register: Colours = {
  ...choice,
  button: 'colorRegisterScreenSubmitBtnBg',
  'on-button': 'colorRegisterScreenSubmitBtnText',
  accent: ['colorRegistrationSelectedAccountType', 'colorRegisterScreenCheckBoxEnable'],
  'on-accent': 'colorRegistrationUnSelectedAccountType',
  title: 'colorRegisterScreenHeader',
  label: 'colorRegisterScreenTextFieldHeader',
  field: 'colorRegisterScreenTextFieldFilledColor',
  'on-field': 'colorRegisterScreenTextFieldInputText',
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
  'on-button': 'colorRegistrationUnSelectedAccountType',
  'other-button': ['colorDepositScreenCancelBtnBgGradient', 'colorDepositScreenCancelBtnBg'],
  'extra-button': 'colorDepositScreenFilePickerOptionBtnBg',
  'on-extra-button': 'colorDepositScreenFilePickerOptionBtnText',
  accent: ['colorDepositScreenRadioBoxSelected', 'colorRegistrationSelectedAccountType'],
  title: 'colorDepositScreenHeader',
  label: ['colorTransactionText', 'colorDepositScreenBankSectionHeader'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorDepositScreenTextFieldFilled',
  'on-field': 'colorDepositScreenTextFieldsText',
  'field-line': 'colorDepositScreenTextFieldBorder',
  'field-hint': 'colorDepositScreenTextFieldsHint',
  'field-caret': 'colorDepositScreenTextFieldsCursor',
  check: 'colorDepositScreenTermsCheckBoxEnable',
  'check-line': 'colorDepositScreenTermsCheckBoxDisable',
  icon: 'colorDepositScreenBankDetailsContentIcon',
  link: ['colorDepositScreenFilePickerOptionBtnBg', 'colorDepositScreenHeader'],
  card: ['colorDepositScreenContainerBgGradient', 'colorDepositScreenBankDetailBg'],
  'on-card': 'colorDepositScreenBankDetailHeaderText',
  highlight: 'colorDepositScreenBankDetailsContentBg',
  'on-highlight': 'colorDepositScreenBankDetailContentText',
  line: 'colorFundScreenDivider',
  'card-line': ['colorDepositScreenBankTextBorder', 'colorDepositScreenBankSectionBorder']
}

const history: Colours = {
  ...choice,
  button: ['colorDepositScreenSubmitBtnBgGradient', 'colorDepositScreenSubmitBtnBg'],
  'busy-button': 'colorHistoryScreenSubmitBtnBg',
  accent: 'colorRegistrationSelectedAccountType',
  'on-accent': 'colorRegistrationUnSelectedAccountType',
  title: 'colorTransferScreenHeader',
  label: ['colorTransactionText', 'colorDashboardDetailsText'],
  tab: 'colorFundScreenMenuSelectText',
  field: 'colorHistoryScreenTextFieldFilledColor',
  'on-field': 'colorHistoryScreenTextFieldInputText',
  'field-line': 'colorHistoryScreenTextFieldUnFocusedBorder',
  card: [
    'colorTransactionPendingBg',
    'colorTransactionPendingBg2',
    'colorTransactionGradient',
    'colorHistoryScreenStatementListBg'
  ],
  'on-card': 'colorHistoryScreenResultText',
  line: 'colorFundScreenDivider'
}

const member: Colours = {
  button: ['colorDetailScreenOkBtnBgGradient', 'colorDetailScreenOkBtnBg'],
  'on-button': 'colorDetailScreenOkBtnTxt',
  accent: 'colorDetailScreenSelectedTab',
  'on-accent': 'colorDetailScreenSelectedTabText',
  title: 'colorContactUsScreenHeader',
  label: 'colorDetailScreenContentText',
  tab: 'colorDetailScreenSelectedTab',
  field: 'colorDetailScreenTextFields',
  'on-field': 'colorDetailScreenTextFieldsText',
  'field-line': 'colorDetailScreenTextFieldBorder',
  'field-focus': 'colorDetailScreenTextFieldFocusedBorder',
  'field-caret': 'colorDetailScreenCursor',
  card: 'colorDetailsScreenWalletBg',
  'on-card': 'colorDetailScreenContentText'
}

const account: Colours = {
  background: 'colorLoginBg',
  'on-background': 'colorLoginHeader',
  amount: 'colorLoginScreenHeaderIcon',
  tab: 'colorLoginScreenRedirectionText',
  button: 'colorLoginButtonBg',
  'on-button': 'colorLoginButtonTxt',
  title: 'colorLoginHeader',
  label: 'colorLoginScreenLabelText',
  field: 'colorLoginScreenTextFieldUnfocusedBg',
  'on-field': 'colorLoginScreenInputTextColor',
  'field-line': 'colorLoginScreenTextFieldUnfocusedBorder',
  'field-focus': 'colorLoginScreenTextFieldFocusedBorder',
  'field-caret': 'colorLoginScreenTextFieldFocusedCursor'
}

const promotionTab: Colours = {
  accent: ['colorPromoMenuSelectList', 'colorPromoMenuSelect'],
  'on-accent': ['colorPromoMenuSelectText', 'colorPromoMenuText']
}

export const screenColours = {
  register,
  deposit,
  history,
  member,
  memberLevels: { ...member, card: ['colorMemberLevelDecoration', 'colorDetailsScreenWalletBg'] },
  myPromotions: { ...member, label: 'colorDetailScreenUnSelectedTabText' },
  rebate: { ...history, button: 'colorSuccess', 'on-button': 'colorBottomNavBarTextIcon' },
  account,
  /** The account panel of a player who has signed in. */
  profile: {
    ...account,
    background: ['colorProfileScreenBg', 'colorLoginBg'],
    icon: 'colorDetailsScreenHeaderIcons',
    loader: 'colorRefreshingBalanceCircle',
    highlight: 'colorDetailScreenReferalText',
    'on-highlight': 'colorDetailsScreenHeaderIcons',
    card: 'colorDetailsScreenWalletBg',
    'on-card': 'colorDialogBodyText'
  },
  benefits: {
    toolbar: 'colorMemberBenefitDialogBg',
    'on-toolbar': 'colorMemberBenefitText1',
    accent: 'colorMemberBenefitBtnBg',
    label: 'colorMemberBenefitText1'
  },
  addAccount: {
    ...register,
    toolbar: 'colorDepositDialogBg',
    button: 'colorDepositDialogSendButtonBg',
    'on-button': 'colorRegisterScreenSubmitBtnText',
    'other-button': ['colorDepositDialogCancelButtonBgDecoration', 'colorDepositDialogCancelButtonBg']
  },
  pictureSource: {
    toolbar: 'colorLoginBg',
    'on-toolbar': 'colorDepositScreenFilePickerOptionText',
    accent: 'colorDepositScreenFilePickerBg',
    'on-accent': 'colorDepositScreenFilePickerOptionText'
  },
  /** A picture in full size. */
  picture: {
    toolbar: 'warningDialogBg',
    'on-toolbar': 'colorDialogHeaderText',
    icon: 'colorDashboardPopUpAdCloseIcon'
  },
  depositAccounts: {
    ...deposit,
    'extra-button': 'colorDepositScreenAddButtonDecoration',
    'on-extra-button': 'colorDepositScreenAddButtonText'
  },
  pendingDeposit: {
    ...deposit,
    card: 'colorTransactionPendingDetailsBg',
    'on-card': 'colorTransactionPendingDetailsText',
    button: 'colorTransactionPendingDetailsButtonBg',
    label: 'colorTransactionPendingDetailsText'
  },
  depositPromotion: {
    ...deposit,
    card: 'colorDepositScreenPromotionDetailBg',
    'on-card': 'colorDepositScreenPromotionDetailHeaderText',
    highlight: ['colorDepositScreenCancelBtnBgGradient', 'colorDepositScreenPromotionDetailContentBg'],
    'on-highlight': 'colorDepositScreenPromotionDetailContentText'
  },
  withdraw: {
    ...deposit,
    button: 'colorWithdrawalScreenSubmitBtnBg',
    'on-button': 'colorWithdrawalScreenSubmitBtnText',
    choice: 'colorWithdrawalScreenSelectedAccountType',
    'on-choice': 'colorWithdrawalScreenAccTypeSelectedText',
    'on-other-choice': 'colorWithdrawalScreenSelectedAccountType',
    accent: ['colorWithdrawalScreenSelectedAccountType', 'colorWithdrawalScreenRadioBoxSelected'],
    'on-accent': 'colorWithdrawalScreenAccTypeSelectedText',
    label: 'colorWithdrawalScreenTextFieldHeader',
    field: 'colorWithdrawalScreenTextFieldFilled',
    'on-field': 'colorWithdrawalScreenTextFieldsText',
    'field-line': 'colorWithdrawalScreenTextFieldBorder',
    'field-focus': 'colorWithdrawalScreenTextFieldFocusedBorder',
    'field-hint': 'colorWithdrawalScreenTextFieldsHint',
    'field-caret': 'colorWithdrawalScreenTextFieldsCursor',
    card: 'colorWithdrawalScreenContainerBg',
    'on-card': 'colorWithdrawalScreenTextFieldsText'
  },
  promotions: {
    ...promotionTab,
    button: 'colorPromoMoreInfoBtn',
    'on-button': 'colorPromoMoreInfoBtnTxt',
    'other-button': 'colorPromoApplyNowBtn',
    'on-other-button': 'colorPromoApplyNowBtnTxt',
    title: 'colorHeaderTxt',
    label: 'colorPromotionScreenItemHeader',
    tab: 'colorPromotionScreenItemHeader',
    card: ['colorPromotionScreenItemBgGradient', 'colorPromotionScreenItemBg'],
    'on-card': 'colorPromotionScreenItemExpandText'
  },
  promotionTabs: {
    ...promotionTab,
    background: 'colorPromoMenuUnSelect',
    'on-background': 'colorPromoMenuText'
  },
  promotion: {
    toolbar: 'colorPopUpBg',
    'on-toolbar': 'colorHeaderTxt',
    icon: 'colorPopUpCloseIcon',
    label: 'colorPromoMoreInfoBtnTxt',
    link: 'colorPromotionScreenItemHeader'
  },
  referral: {
    ...history,
    button: 'colorDepositScreenSubmitBtnBg',
    title: 'colorContactUsScreenHeader',
    label: 'colorDashboardDetailsText',
    highlight: 'colorReferralScreenTableContentHighLight',
    'on-highlight': 'colorReferralScreenTableContentHighLightText',
    card: 'colorInfoScreenReferralBg',
    'on-card': 'colorReferralScreenContentText'
  },
  inbox: {
    button: 'colorInboxScreenOptionDoneBtnBg',
    'on-button': 'colorInboxScreenOptionsTextAndIcons',
    'extra-button': 'colorInboxScreenOptionDeleteBtnBg',
    'on-extra-button': 'colorInboxScreenOptionsTextAndIcons',
    check: 'colorDepositScreenTermsCheckBoxEnable',
    accent: 'colorInboxScreenPaginationBtnBg',
    'on-accent': 'colorInboxScreenPaginationBtnTxt',
    title: 'colorInboxScreenMsgUnReadedHead',
    label: 'colorInboxScreenMsgUnReadedTopicText',
    tab: 'colorMemoScreenMenuSelectText',
    'on-field': 'colorInboxScreenSelectAllMsgText',
    'field-line': 'colorInboxScreenEditTxtBorder',
    'field-caret': 'colorInboxScreenCursor',
    card: 'colorMemoScreenMsgUnReadedBg',
    'on-card': 'colorInboxScreenMsgContentUnReadedText',
    highlight: 'colorInboxScreenMsgAllPlayerUnReadedBg',
    'on-highlight': 'colorInboxScreenMsgAllPlayerUnReadedText',
    row: 'colorInboxScreenMsgAttachNameBg',
    'on-row': 'colorInboxScreenMsgAttachNameTextAndIcons'
  },
  announcements: {
    card: 'colorAutoMemoListItemBg',
    'on-card': 'colorAutoMemoListItemHeaderText',
    'card-line': 'colorAutoMemoListItemBorder',
    bar: 'colorAutoMemoListItemHighLighterColor',
    highlight: 'colorAutoMemoListItemInnerContentBg',
    'on-highlight': 'colorAutoMemoScreenHintText',
    row: 'colorAutoMemoScreenTileOptionBg',
    'on-row': 'colorAutoMemoScreenTileName'
  },
  information: {
    accent: ['colorInfoScreenHeaderMenuSelectBgGradient', 'colorInfoScreenHeaderMenuSelectBg'],
    'on-accent': 'colorInfoScreenHeaderMenuSelectText',
    title: 'colorInfoScreenContentHeader',
    label: 'colorInfoScreenSubMenuText',
    tab: 'colorInfoScreenHeaderMenuSelectText',
    card: 'colorInfoScreenSubMenuContainerBg',
    'on-card': 'colorInfoScreenSubMenuExpandItemText',
    highlight: 'colorInfoScreenBankingTableHeaderBg',
    'on-highlight': 'colorInfoScreenBankingHeaderText',
    line: 'colorInfoScreenBankingTableBorder'
  },
  banks: {
    title: 'colorInfoScreenContentHeader',
    card: 'colorInfoScreenBankingTableBg',
    'on-card': 'colorInfoScreenBankingText',
    label: 'colorInfoScreenBankingHighlightedText',
    highlight: 'colorInfoScreenBankingTableHeaderBg',
    'on-highlight': 'colorInfoScreenBankingHeaderText',
    line: 'colorInfoScreenBankingTableBorder'
  },
  contact: {
    title: 'colorContactUsScreenHeader',
    label: 'colorContactUsDesc',
    card: ['colorTableContact', 'colorContactUsTable'],
    'on-card': 'colorContactUsItems',
    highlight: 'colorContactUsTableItemBg',
    'on-highlight': 'colorContactUsItems',
    'field-line': 'colorRegisterScreenTextFieldUnFocusedBorder',
    'field-focus': 'colorRegisterScreenTextFieldFocusedBorder'
  },
  rewardsTabs: {
    toolbar: 'colorAppBar',
    'on-toolbar': 'colorAppBarIcon',
    label: 'colorAppBarIcon',
    tab: 'colorAppBarIcon'
  },
  lottery: {
    title: 'colorDashBoardGamesHeader',
    card: 'colorLotteryResultsContainer',
    'on-card': 'colorDashboardDetailsText'
  },
  tournament: {
    'title-bar': 'colorAppBar',
    'on-title-bar': 'colorAppBarIcon',
    title: 'colorRegisterScreenTextFieldHeader',
    tab: 'colorAppBarIcon',
    label: 'colorRegisterScreenTextFieldHeader'
  },
  games: {
    title: 'colorGameScreenHeader',
    label: 'colorNoGameText'
  },
  studios: {
    toolbar: 'colorProviderScreenMenuBg',
    title: 'colorProviderScreenHeader',
    row: 'colorProviderScreenMenuArrowBg',
    'on-row': 'colorProviderScreenMenuArrowIcon'
  },
  studioGames: {
    accent: 'colorProviderScreenCategorySelectedItem',
    tab: 'colorProviderScreenCategorySelectedItem',
    label: 'colorProviderScreenCategoryUnSelectedItem',
    line: 'colorProviderScreenDivider'
  },
  pokerClient: {
    background: 'colorPokerDownloadPageMainContianerBg',
    button: 'colorPokerDownloadPageButtonBg',
    'on-button': 'colorPokerDownloadPageButtonText',
    accent: 'colorPokerDownloadPageButtonBg',
    'on-accent': 'colorPokerDownloadPageButtonText',
    title: 'colorPokerDownloadPageMainHeaderText',
    card: 'colorPokerDownloadPageSubContianerBg',
    'on-card': 'colorPokerDownloadPageSubContianerText',
    highlight: 'colorPokerDownloadPageChangePasswordBg',
    'on-field': 'colorPokerDownloadPageChangePasswordTextFieldText',
    'field-line': 'colorPokerDownloadPageChangePasswordTextFieldBorder'
  },
  slotClient: {
    button: 'colorDownloadBtn',
    'other-button': 'colorConfirmBtnBg',
    accent: 'colorDownloadBtn',
    title: 'colorHowtoPlayText',
    'title-bar': 'colorPinkDarkBg',
    row: 'colorPinkBg',
    card: 'colorStepsBg',
    highlight: 'colorUserDetailsBg'
  },
  gameFilter: {
    toolbar: 'colorProviderDialogBgColor',
    accent: 'colorRadioOptionChecked',
    'on-field': 'colorRadioOptionText',
    button: 'colorProviderDialogApplyBtnColor',
    'on-button': 'colorProviderDialogApplyBtnTxtColor',
    'other-button': 'colorProviderDialogCloseBtnBg'
  }
} satisfies Record<string, Colours>

export type ColouredScreen = keyof typeof screenColours

export const coloursFor = (screen: ColouredScreen | undefined) => screen && colourProps(screen, screenColours[screen])
