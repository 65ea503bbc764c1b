import type { TextKey } from '@/locales/keys.ts'
import type { Colours } from '@/theme/variables.ts'
import type { Side } from './LastTransactions.tsx'

interface Variant {
  sides: Side[]
  /** All sides show, below or beside each other, or one at a time. */
  shown: 'below' | 'beside' | 'switched'
  as: 'rows' | 'stripes' | 'cards'
  titles?: Partial<Record<Side, TextKey>>
  /** One box around all, with a heading of its own. */
  board?: TextKey
  tabs?: 'chips'
  colours: Colours
  /** Each side may fill its rows in its own way. */
  rows?: Record<Side, Colours>
}

const words = ['colorTransactionAccountText', 'colorTransactionText']

const rolling = {
  shown: 'below',
  as: 'rows',
  colours: {
    background: [
      'colorLastwithdraw',
      'colorLastwithdraw2',
      'colorDepositWithdrawBg',
      'colorProductAdvantageInnerSectionBg'
    ],
    'on-row': words
  },
  rows: {
    deposits: { row: ['colorLastDepositContainer', 'colorDashBoardMainDeposit'] },
    withdrawals: {
      row: ['colorLastWithdrawContainer', 'colorDashBoardMainWithdraw'],
      'other-row': ['colorLastWithdrawContainer', 'colorDashBoardMainWithdraw2']
    }
  }
} satisfies Omit<Variant, 'sides'>

/** Rows in two colours in turn, with the amount on a plate. */
const striped: Colours = {
  row: 'colorDashboardLastWithdrwaBg1',
  'other-row': 'colorDashboardLastWithdrwaBg2',
  highlight: 'colorDashboardLastWithdrwaButtonBg'
}

const variants = {
  deposits: { ...rolling, sides: ['deposits'] },
  withdrawals: { ...rolling, sides: ['withdrawals'] },
  columns: { ...rolling, sides: ['deposits', 'withdrawals'], shown: 'beside' },
  boxes: {
    sides: ['withdrawals', 'deposits'],
    shown: 'below',
    as: 'rows',
    colours: { background: ['colorDepositWithdrawBg', 'colorLastDepositContainer'], row: 'colorLastWithdrawCarousel' }
  },
  stripes: {
    sides: ['deposits', 'withdrawals'],
    shown: 'below',
    as: 'stripes',
    colours: { ...striped, background: 'colorProductAdvantageInnerSectionBg' }
  },
  lastWithdraw: {
    sides: ['withdrawals'],
    shown: 'below',
    as: 'rows',
    titles: { withdrawals: 'LAST WITHDRAW' },
    colours: {
      background: 'colorDashboardLastWithdraw',
      title: 'colorDashboardLastWithdrawHeaderText',
      amount: 'colorDashboardLastWithdrawAmountText'
    }
  },
  pairs: {
    sides: ['deposits', 'withdrawals'],
    shown: 'switched',
    as: 'cards',
    colours: {
      card: 'colorVeskLastDepositBGColor',
      tab: 'colorDashboardHeaderText',
      accent: 'colorDashboardHeaderText'
    }
  },
  pillPairs: {
    sides: ['deposits', 'withdrawals'],
    shown: 'switched',
    as: 'cards',
    tabs: 'chips',
    colours: {
      card: 'colorProductAdvantageInnerSectionBg',
      'on-card': 'colorProductAdvantagesSectionHeaderText',
      accent: 'colorProductAdvantageProgressActiveBg'
    }
  },
  winners: {
    sides: ['withdrawals'],
    shown: 'below',
    as: 'cards',
    titles: { withdrawals: 'LAST WINNER' },
    colours: { card: ['colorLastWinnerContainer', 'colorHkgbBg'] }
  },
  topPlayer: {
    sides: ['withdrawals', 'deposits'],
    shown: 'switched',
    as: 'rows',
    tabs: 'chips',
    board: 'Top Player',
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
    shown: 'switched',
    as: 'stripes',
    tabs: 'chips',
    board: 'Top Players',
    colours: { ...striped, background: 'colorDashboardSectionsDecoration' }
  }
} satisfies Record<string, Variant>

export type TransactionsVariant = keyof typeof variants

export const transactionsVariant = (name: TransactionsVariant): Variant => variants[name]
