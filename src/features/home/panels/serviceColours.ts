import type { Colours } from '@/theme/variables.ts'

// All parts of the service panel have the same background, but each has other colours on it.

const background: Colours = {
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
  service: background,
  times: {
    ...background,
    title: 'colorProductAdvantagesSectionHeaderText',
    label: 'colorProductAdvantagesSectionText',
    circle: 'colorProductAdvantageCircularIconSectionBg',
    'on-circle': ['colorMainTitle', 'colorProductAdvantageCircularIconBg'],
    row: 'colorDepositWithdrawServiceBGColors',
    track: 'colorProductAdvantageProgressOverallBg',
    bar: ['colorServiceCircleColor', 'colorProductAdvantageProgressActiveBg']
  },
  counters: {
    ...background,
    label: 'colorProductAdvantagesSectionText',
    circle: ['colorInfoServiceBg', 'colorProductAdvantageCircularIconSectionBg'],
    'on-circle': 'colorProductAdvantageCircularIconBg'
  },
  contacts: {
    ...background,
    row: 'colorInfoCenterSectionBg2',
    title: 'colorMemberServiceSectionText',
    label: 'colorMemberServiceSectionTitleCaptionText',
    circle: ['colorMemberServiceSectionIcon', 'colorMemberServiceCircularIconBg'],
    'on-circle': 'colorMemberServiceSectionCircularIcon',
    accent: 'dashboardBannerIndicator'
  },
  /** For contacts outside the service panel. */
  contactTiles: {
    background: 'colorDashboardMemberServiceGradient',
    title: 'colorDashboardMemberServiceText',
    label: 'colorDashboardMemberServiceText',
    circle: ['colorDashboardMemberTelegramCircle', 'colorDashboardMemberServiceIcon'],
    'on-circle': 'colorDashboardMemberTelegramIcon',
    accent: 'dashboardBannerIndicator'
  },
  topics: {
    ...background,
    row: 'colorInfoCenterSectionBg3',
    label: 'colorInfoCenterSectionText',
    highlight: ['colorServiceBg1', 'colorInfoCenterViewMoreButtonBg'],
    'on-highlight': ['colorInfoArrow', 'colorInfoCenterViewMoreButtonText']
  }
} satisfies Record<string, Colours>
