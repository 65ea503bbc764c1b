import type { Colours } from '@/theme/variables.ts'

// The parts of the service panel stand on one ground, and each has colours of its own there.

const on: Colours = {
  background: [
    'colorDashboardSectionsDecoration',
    'colorInfoCenterSectionBg1',
    'colorProductAdvantageInnerSectionBg',
    'colorInfoCenterSectionBg'
  ],
  'on-background': 'colorProductAdvantagesSectionText',
  line: 'colorInfoCenterSectionDivider'
}

export const serviceColours = {
  service: on,
  times: {
    ...on,
    title: 'colorProductAdvantagesSectionHeaderText',
    label: 'colorProductAdvantagesSectionText',
    circle: 'colorProductAdvantageCircularIconSectionBg',
    'on-circle': ['colorMainTitle', 'colorProductAdvantageCircularIconBg'],
    row: 'colorDepositWithdrawServiceBGColors',
    track: 'colorProductAdvantageProgressOverallBg',
    bar: ['colorServiceCircleColor', 'colorProductAdvantageProgressActiveBg']
  },
  counters: {
    ...on,
    label: 'colorProductAdvantagesSectionText',
    circle: ['colorInfoServiceBg', 'colorProductAdvantageCircularIconSectionBg'],
    'on-circle': 'colorProductAdvantageCircularIconBg'
  },
  contacts: {
    ...on,
    row: 'colorInfoCenterSectionBg2',
    title: 'colorMemberServiceSectionText',
    label: 'colorMemberServiceSectionTitleCaptionText',
    circle: ['colorMemberServiceSectionIcon', 'colorMemberServiceCircularIconBg'],
    'on-circle': 'colorMemberServiceSectionCircularIcon',
    accent: 'dashboardBannerIndicator'
  },
  /** These have a box of their own, or stand on the page itself. */
  contactTiles: {
    background: 'colorDashboardMemberServiceGradient',
    title: 'colorDashboardMemberServiceText',
    label: 'colorDashboardMemberServiceText',
    circle: ['colorDashboardMemberTelegramCircle', 'colorDashboardMemberServiceIcon'],
    'on-circle': 'colorDashboardMemberTelegramIcon',
    accent: 'dashboardBannerIndicator'
  },
  topics: {
    ...on,
    row: 'colorInfoCenterSectionBg3',
    label: 'colorInfoCenterSectionText',
    highlight: ['colorServiceBg1', 'colorInfoCenterViewMoreButtonBg'],
    'on-highlight': ['colorInfoArrow', 'colorInfoCenterViewMoreButtonText']
  }
} satisfies Record<string, Colours>
