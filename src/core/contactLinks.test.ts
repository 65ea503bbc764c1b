import { expect, test } from 'vitest'
import {
  type ContactKey,
  contactLink,
  contactPageChannels,
  homeChannels,
  liveChatChannels,
  mainChat
} from './contactLinks.ts'
import { readSiteRecord } from './siteRecord.ts'

const siteRecord = (contacts: object | undefined, settings: object = {}, more: object = {}) =>
  readSiteRecord({ babysite_cs_contacts: contacts, website_settings: settings, ...more })

test.each<[ContactKey, unknown, string | undefined]>([
  ['email', 'cs@site.example', 'mailto:cs@site.example'],
  ['phone', 622150890000, 'tel:622150890000'],
  ['whatsapp_2', '+62 812', 'https://api.whatsapp.com/send?phone=%2B62%20812'],
  ['fb_url', 'social.example/site', 'https://social.example/site'],
  ['fb_url', 'http://social.example/site', 'http://social.example/site'],
  ['fb_url', 'fb-messenger://user/1', 'fb-messenger://user/1'],
  ['twitter_url', 'twitter://user?id=1', 'twitter://user?id=1'],
  ['telegram_group_link', 'sitegroup', 'https://t.me/sitegroup'],
  ['telegram_group_link', 'https://t.me/+abc', 'https://t.me/+abc'],
  ['wechat', 'site 88', 'weixin://dl/chat?site%2088'],
  ['wechat_url', 'https://chat.example/site', 'https://chat.example/site'],
  ['email', '', undefined],
  ['skype', null, undefined]
])('the link of %s with %s', (key, value, link) => {
  expect(contactLink(siteRecord({ [key]: value }), key)).toBe(link)
})

const all = { DisplayedColumns: 'whatsapp, Zalo,LiveChatUrl', whatsapp: '62812', Zalo: '84', TelegramName: 'cs' }

test.each([
  ['rupiah', siteRecord(all, { chatUrl: 'chat.example', currencyCode: 'IDR' }), ['LiveChatUrl', 'whatsapp']],
  ['dong', siteRecord(all, { chatUrl: 'chat.example', currencyCode: 'VND' }), ['LiveChatUrl', 'Zalo']],
  ['nothing at all', siteRecord(undefined), ['LiveChatUrl']],
  [
    'an assistant before the chat',
    siteRecord(
      undefined,
      { chatUrl: 'chat.example' },
      { liveChatDetails: { liveChatUrl: { ai_chat_provider: 'ai.example' } } }
    ),
    ['AILiveChatUrl', 'LiveChatUrl']
  ]
])('live chat of a site with %s', (_, record, channels) => {
  expect(liveChatChannels(record)).toEqual(channels)
})

const chat = { chatUrl: 'chat.example', currencyCode: 'IDR' }
const assistant = { liveChatDetails: { liveChatUrl: { ai_chat_provider: 'ai.example' } } }

test.each([
  ['no list', siteRecord({}, chat, assistant), ['LiveChatUrl']],
  [
    'an assistant in its list',
    siteRecord({ DisplayedColumns2: 'AILiveChatUrl' }, chat, assistant),
    ['AILiveChatUrl', 'LiveChatUrl']
  ],
  [
    'messengers',
    siteRecord({ ...all, DisplayedColumns2: 'TelegramName, Zalo,whatsapp' }, chat),
    ['LiveChatUrl', 'TelegramName', 'whatsapp']
  ],
  ['nothing but an assistant', siteRecord({}, {}, assistant), ['AILiveChatUrl']]
])('the home screen of a site with %s', (_, record, channels) => {
  expect(homeChannels(record)).toEqual(channels)
})

test.each([
  ['a list', siteRecord(all, chat, assistant), ['whatsapp', 'Zalo', 'LiveChatUrl'], 'LiveChatUrl'],
  ['nothing but a chat', siteRecord({ DisplayedColumns: 'email' }, chat), ['LiveChatUrl'], 'LiveChatUrl'],
  ['nothing but an assistant', siteRecord({}, { chatUrl: ' ' }, assistant), ['AILiveChatUrl'], 'AILiveChatUrl'],
  ['nothing at all', siteRecord({}), [], 'LiveChatUrl']
])('the contact page and the chat button of a site with %s', (_, record, channels, button) => {
  expect(contactPageChannels(record)).toEqual(channels)
  expect(mainChat(record)).toBe(button)
})
