import type { TextKey } from '@/locales/keys.ts'
import type { Colours } from '@/theme/variables.ts'
import type { Side } from './LastTransactions.tsx'

interface Variant {
  sides: Side[]
  /** `switched` shows one side at a time, with tabs. */
  arrangement: 'below' | 'beside' | 'switched'
  layout: 'rows' | 'stripes' | 'cards'
  titles?: Partial<Record<Side, TextKey>>
  /** The heading of a box around everything. */
  boardTitle?: TextKey
  tabs?: 'chips'
  colours: Colours
  /** The colours of the rows, if each side has its own. */
  rows?: Record<Side, Colours>
}

const rolling = {
  arrangement: 'below',
  layout: 'rows',
  colours: {
    background: [
      'colorLastwithdraw',
      'colorLastwithdraw2',
      'colorDepositWithdrawBg',
      'colorProductAdvantageInnerSectionBg'
    ],
    'on-row': ['colorTransactionAccountText', 'colorTransactionText']
  },
  rows: {
    deposits: { row: ['colorLastDepositContainer', 'colorDashBoardMainDeposit'] },
    withdrawals: {
      row: ['colorLastWithdrawContainer', 'colorDashBoardMainWithdraw'],
      'other-row': ['colorLastWithdrawContainer', 'colorDashBoardMainWithdraw2']
    }
  }
} satisfies Omit<Variant, 'sides'>

/** Rows in two alternating colours, with a highlighted amount. */
const striped: Colours = {
  row: 'colorDashboardLastWithdrwaBg1',
  'other-row': 'colorDashboardLastWithdrwaBg2',
  highlight: 'colorDashboardLastWithdrwaButtonBg'
}

const variants = {
  deposits: { ...rolling, sides: ['deposits'] },
  withdrawals: { ...rolling, sides: ['withdrawals'] },
  columns: { ...rolling, sides: ['deposits', 'withdrawals'], arrangement: 'beside' },
  boxes: {
    sides: ['withdrawals', 'deposits'],
    arrangement: 'below',
    layout: 'rows',
    colours: { background: ['colorDepositWithdrawBg', 'colorLastDepositContainer'], row: 'colorLastWithdrawCarousel' }
  },
  stripes: {
    sides: ['deposits', 'withdrawals'],
    arrangement: 'below',
    layout: 'stripes',
    colours: { ...striped, background: 'colorProductAdvantageInnerSectionBg' }
  },
  lastWithdraw: {
    sides: ['withdrawals'],
    arrangement: 'below',
    layout: 'rows',
    titles: { withdrawals: 'LAST WITHDRAW' },
    colours: {
      background: 'colorDashboardLastWithdraw',
      title: 'colorDashboardLastWithdrawHeaderText',
      amount: 'colorDashboardLastWithdrawAmountText'
    }
  },
  pairs: {
    sides: ['deposits', 'withdrawals'],
    arrangement: 'switched',
    layout: 'cards',
    colours: {
      card: 'colorVeskLastDepositBGColor',
      tab: 'colorDashboardHeaderText',
      accent: 'colorDashboardHeaderText'
    }
  },
  pillPairs: {
    sides: ['deposits', 'withdrawals'],
    arrangement: 'switched',
    layout: 'cards',
    tabs: 'chips',
    colours: {
      card: 'colorProductAdvantageInnerSectionBg',
      'on-card': 'colorProductAdvantagesSectionHeaderText',
      accent: 'colorProductAdvantageProgressActiveBg'
    }
  },
  winners: {
    sides: ['withdrawals'],
    arrangement: 'below',
    layout: 'cards',
    titles: { withdrawals: 'LAST WINNER' },
    colours: { card: ['colorLastWinnerContainer', 'colorHkgbBg'] }
  },
  topPlayer: {
    sides: ['withdrawals', 'deposits'],
    arrangement: 'switched',
    layout: 'rows',
    tabs: 'chips',
    boardTitle: 'Top Player',
    titles: { withdrawals: 'Last Winner' },
    colours: {
      background: 'colorTopPlayerDecoration',
      highlight: 'colorDashboardTopPlayerBgColor',
      accent: 'colorDashboardLastWinnerDecoration',
      'on-accent': 'colorDashboardLastWinnerSelectedText',
      label: 'colorDashboardLastWinnerUnSelectedText'
    }
  },
  topPlayers: {
    sides: ['withdrawals', 'deposits'],
    arrangement: 'switched',
    layout: 'stripes',
    tabs: 'chips',
    boardTitle: 'Top Players',
    colours: { ...striped, background: 'colorDashboardSectionsDecoration' }
  }
} satisfies Record<string, Variant>

export type TransactionsVariant = keyof typeof variants

export const transactionsVariant = (name: TransactionsVariant): Variant => variants[name]
