import { expect, test } from 'vitest'
import { readRemoteConfig } from '@/core/remoteConfig.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { passwordRule } from './detailRules.ts'

const siteRule = { pattern: '/^.*[A-Z].*$/', message: 'With a capital letter.', example: '' }

test.each([
  [false, 'Pelukawi83', undefined],
  [false, 'pelukawi83', { literal: 'With a capital letter.' }],
  [true, 'Pelukawi83', 'InvalidFormat'],
  [true, 'pelukawi8!', { literal: 'With a capital letter.' }],
  [true, 'Pelukawi8!', undefined]
])("with strict passwords %s the site's own rule applies too: %s", (strict, password, error) => {
  useConfiguration.setState({ remote: readRemoteConfig({ 'pass-characters': strict }) })
  const { rule } = passwordRule(siteRule, (text) => String(text))
  expect(rule(password)).toEqual(error)
})
