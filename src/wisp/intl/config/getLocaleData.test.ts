/*
 * Checks which data is chosen for a locale and how a locale without data is handled.
 */
import { testIntlConfig } from '../testIntlConfig'
import { DEFAULT_LOCALE_DATA } from './defaultConfig'
import { getLocaleData } from './getLocaleData'

const reports = { error: jest.fn(), warning: jest.fn() }

test('English is always the built-in data, whatever the configuration holds', () => {
  const config = testIntlConfig('fr-FR')
  // This is a different English object, and `toBe` compares identity, so the test fails if the
  // configured one is returned.
  const english = { ...config.localeData, locale: 'en-US', messages: { a: 'b' } }
  expect(getLocaleData('en-US', { ...config, localeData: english }, reports)).toBe(DEFAULT_LOCALE_DATA)
})

test('a locale without data is reported: thrown while developing, English in production', () => {
  const config = testIntlConfig('fr-FR')
  expect(getLocaleData('fr-FR', config, reports)).toBe(config.localeData)
  expect(() => getLocaleData('de-DE', config, reports)).toThrow('de-DE')
  const environment = jest.replaceProperty(process, 'env', { ...process.env, NODE_ENV: 'production' })
  expect(getLocaleData('de-DE', config, reports)).toBe(DEFAULT_LOCALE_DATA)
  environment.restore()
  // Two reports are expected because the call that throws reports its error first.
  expect(reports.error.mock.calls).toEqual(
    Array(2).fill([expect.objectContaining({ locale: 'de-DE' }), { project: 'wisp_core' }]),
  )
})
