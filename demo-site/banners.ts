const banner = (index: number, file: string, title: string, link: string, promotion = '') => ({
  id: index,
  bannerTitle: title,
  bannerUrl: link,
  bannerImage: `${file}.webp`,
  mobilebannerImage: `${file}-mobile.webp`,
  bannerStatus: '1',
  sequence: index,
  banner_location: 'home',
  promo_redirect_banner_rowId: promotion
})

/** The slides at the top of the home page. */
export const banners = [
  banner(1, 'welcome-bonus', 'Welcome bonus: 100% on your first deposit', '', '1'),
  banner(2, 'jackpot-week', 'Jackpot week: three drops a day', '/slots'),
  banner(3, 'live-tables', 'New live tables, open all night', '/casino'),
  banner(4, 'invite-a-friend', 'Invite a friend, earn on every bet', '/referral')
]
