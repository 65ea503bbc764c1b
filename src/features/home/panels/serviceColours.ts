import type { Colours } from '@/theme/variables.ts'

// The parts of the service panel stand on one ground, and each has colours of its own there.

const on: Colours = {
  ground: [
    'colorDashboardSectionsDecoration',
    'colorInfoCenterSectionBg1',
    'colorProductAdvantageInnerSectionBg',
    'colorInfoCenterSectionBg'
  ],
  'ground-ink': 'colorProductAdvantagesSectionText',
  line: 'colorInfoCenterSectionDivider'
}

export const serviceColours = {
  service: on,
  times: {
    ...on,
    title: 'colorProductAdvantagesSectionHeaderText',
    label: 'colorProductAdvantagesSectionText',
    disc: 'colorProductAdvantageCircularIconSectionBg',
    'disc-ink': ['colorMainTitle', 'colorProductAdvantageCircularIconBg'],
    row: 'colorDepositWithdrawServiceBGColors',
    track: 'colorProductAdvantageProgressOverallBg',
    bar: ['colorServiceCircleColor', 'colorProductAdvantageProgressActiveBg']
  },
  counters: {
    ...on,
    label: 'colorProductAdvantagesSectionText',
    disc: ['colorInfoServiceBg', 'colorProductAdvantageCircularIconSectionBg'],
    'disc-ink': 'colorProductAdvantageCircularIconBg'
  },
  contacts: {
    ...on,
    row: 'colorInfoCenterSectionBg2',
    title: 'colorMemberServiceSectionText',
    label: 'colorMemberServiceSectionTitleCaptionText',
    disc: ['colorMemberServiceSectionIcon', 'colorMemberServiceCircularIconBg'],
    'disc-ink': 'colorMemberServiceSectionCircularIcon',
    accent: 'dashboardBannerIndicator'
  },
  /** These have a box of their own, or stand on the page itself. */
  contactTiles: {
    ground: 'colorDashboardMemberServiceGradient',
    title: 'colorDashboardMemberServiceText',
    label: 'colorDashboardMemberServiceText',
    disc: ['colorDashboardMemberTelegramCircle', 'colorDashboardMemberServiceIcon'],
    'disc-ink': 'colorDashboardMemberTelegramIcon',
    accent: 'dashboardBannerIndicator'
  },
  topics: {
    ...on,
    row: 'colorInfoCenterSectionBg3',
    label: 'colorInfoCenterSectionText',
    value: ['colorServiceBg1', 'colorInfoCenterViewMoreButtonBg'],
    'value-ink': ['colorInfoArrow', 'colorInfoCenterViewMoreButtonText']
  }
} satisfies Record<string, Colours>
