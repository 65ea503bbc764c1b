/*
 * Answers what the app asks for when it starts. The visitor identity is fixed, while the
 * configuration and the site record are built from the world of the request. The `situation` of
 * that world can replace them with a missing or broken configuration or a maintenance notice.
 * Addresses are built from the origin of the request, so they fit whatever host the demo runs on.
 */
import { record } from '../../src/core/read.ts'
import { banners } from '../banners.ts'
import { gamesData } from '../catalogue.ts'
import { countries } from '../countries.ts'
import { eventPage } from '../eventPage.ts'
import { realtimeIds, realtimeService } from '../realtime.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'
import { versionUpdate } from './appVersion.ts'

// The requests of the app's start: the configuration, the CSRF token and the site record.

const addEndpoints: AddEndpoints = (server) => {
  // Sign-up and token renewal give the same fixed visitor. They differ in spelling, camel case
  // here and snake case below, and both send the lifetime as text.
  server.post('/v1/accounts:signUp', (context) =>
    context.json({ localId: 'visitor', idToken: 'visitor-token', refreshToken: 'visitor-renewal', expiresIn: '3600' })
  )

  server.post('/v1/token', (context) =>
    context.json({
      user_id: 'visitor',
      id_token: 'visitor-token',
      refresh_token: 'visitor-renewal',
      expires_in: '3600'
    })
  )

  server.get('/config/:name', (context) => context.json(null))

  // The `situation` decides between three answers: null, a JSON text that breaks off in the
  // middle, or the full configuration. The broken one still has status 200, so a client notices
  // the damage when it parses the body and not by the status.
  server.get('/update/:name', (context) => {
    const { situation } = context.var.world
    if (situation === 'noConfiguration') return context.json(null)
    if (situation === 'damagedConfiguration') return context.body('{"baseUrl": "http', 200)
    return context.json(remoteConfiguration(context.var.world, new URL(context.req.url).origin))
  })

  // A login that needs a second step replaces this token, so a copy fetched earlier is out of date
  // after it.
  server.get('/ajaxCSRFToken', (context) => context.json({ data: context.var.session.token }))

  server.get('/getCommonViewData', (context) => {
    const { world } = context.var
    // Maintenance is reported in the body with a normal status, and the site record is left out.
    if (world.situation === 'maintenance') {
      return context.json({ exception: 'SiteClosed', message: 'The site is under maintenance' })
    }
    // Inside this handler the name `record` hides the imported helper. `siteRecord` lies outside
    // and still uses the import.
    const record = siteRecord(world, new URL(context.req.url).origin)
    const annoucement = context.req.header('lang-code') === 'id' ? indonesianAnnouncement : announcement
    const { player } = context.var.session
    // Later spreads win: the site record can replace the announcement, and the requirements of the
    // player can replace both. For a visitor the last spread adds nothing. The key `annoucement`
    // is part of the answer in this spelling.
    return context.json({ annoucement, ...record, ...realtimeIds(world, player), ...player?.requirements })
  })
}

export default addEndpoints

/**
 * The version is 99.0.0 in the "update" situation and 1.0.0 otherwise. `versionUpdate` is spread
 * after it and can replace it, as well as the entries above, but not the three flags below.
 */
const remoteConfiguration = (world: World, origin: string) => ({
  baseUrl: `${origin}/`,
  cssBaseUrl: `${origin}/css/`,
  apkUrl: `${origin}/download/demoplay.apk`,
  'd-key': 'DEMOAAA',
  'x-api-key': 'demo',
  merchant: world.merchant,
  theme: `theme_${world.theme}`,
  version: world.situation === 'update' ? '99.0.0' : '1.0.0',
  ...versionUpdate(world),
  analytics: true,
  isDemoLaunchBeforeLoginAllowed: true,
  isPaymentGatewayShown: true
})

const announcement =
  'Welcome to DemoPlay! New games every Friday, deposits approved within a minute, and a jackpot that will not stop climbing.'
const indonesianAnnouncement =
  'Selamat datang di DemoPlay! Game baru setiap Jumat, deposit disetujui dalam satu menit, dan jackpot yang terus naik.'

/**
 * Changes made in the demo come after the defaults and replace whole entries. `website_settings`
 * is the exception: it follows the changes and merges them key by key. If the tournament control
 * has stored `fifa_worldcup_page_enabled: 1`, the title, the currency and the other settings stay,
 * and that key is added. Moving `...world.siteChanges` below it would leave the stored keys alone.
 * The logo names contain one space, and `replace` changes just the first, so "Bank Nusa" gives
 * bank-nusa.png.
 */
const siteRecord = (world: World, origin: string) => ({
  agent_url: origin,
  agent_title: 'DemoPlay',
  base_file_url: `${origin}/files`,
  country_name: 'Indonesia',
  country_code: 'ID',
  theme_number: world.theme,
  agent_lang_opts: {
    id: { code: 'id', name: 'Indonesian' },
    en: { code: 'en', name: 'English' },
    cn: { code: 'cn', name: 'Mandarin' }
  },
  categories: {
    1: 'slots',
    2: 'live',
    3: 'casino',
    4: 'sports',
    5: 'lottery',
    6: 'fish-hunter',
    7: 'p2p',
    8: 'cockfight',
    9: 'keno',
    10: '3d-games',
    11: 'rng',
    12: 'e-games',
    13: 'others'
  },
  countryList: countries,
  babysite_sliding_banners: banners,
  footer_payment_logos: ['Bank Nusa', 'Bank Samudra', 'Bank Melati', 'Dompet Kilat', 'Cepat Pay', 'Pulsa Kita'].map(
    (name) => ({ src: `${origin}/files/payment/${name.toLowerCase().replace(' ', '-')}.png`, alt: name })
  ),
  games_data: gamesData,
  is_sticky_promo: true,
  sticky_promo_details: {
    game_name: 'Crazy Coin Tower',
    image_url: `${origin}/files/games/i/220x220/crazy-coin-tower.webp`,
    category_slug: 'live',
    game_code: 'crazy-coin-tower',
    subgame_id: ''
  },
  is_lucky_draw: true,
  is_mega_prize: true,
  is_show_commission_rebate: 1,
  is_show_complaint_form: true,
  isPwdResetSmsAllowed: true,
  is_hide_member_level_page: 0,
  babysite_cs_contacts: {
    email: 'help@demoplay.example',
    phone: '+62 21 5550 1234',
    whatsapp: '6281255501234',
    TelegramName: 'demoplay_help',
    line: 'demoplay',
    fb_url: 'friends.example/demoplay',
    ig_url: 'https://photos.example/demoplay',
    YoutubeUrl: 'https://films.example/demoplay',
    cs_signal_id: '6281255501234',
    cs_signal_qr: 'signal.png',
    // The channels of the contact page, then those of the home page.
    DisplayedColumns: 'LiveChatUrl,whatsapp,TelegramName,line,cs_signal_qr,email,phone,fb_url,ig_url,YoutubeUrl',
    DisplayedColumns2: 'whatsapp,TelegramName'
  },
  website_contents: { custom_menu_logo: 'menu-event.png', custom_menu_mobile: eventPage },
  ...world.siteChanges,
  website_settings: {
    webTitle: 'DemoPlay',
    websiteStatus: 1,
    websiteLogo_mobile: 'logo.png',
    progressive_img_mobile: world.merchant === 'hollenbay' ? 'join.png' : 'jackpot.png',
    currencyCode: 'IDR',
    time_zone: 'Asia/Jakarta',
    webUrl: origin,
    isMobileBottomBar: '1',
    isOffReferralMenu: '0',
    has_otp_refferal: '1',
    is_email_subscription: '1',
    social_login: '1',
    isOnCustomMenu: '1',
    custom_menu_title: 'Festival',
    chatUrl: `${origin}/pages/chat`,
    ...realtimeService,
    ...record(world.siteChanges.website_settings)
  }
})
