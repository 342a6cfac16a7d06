/*
 * Follows a device's language tags through to the loaded locale data, with only the device's
 * answer mocked, so the real bundles and catalogues are read.
 */
import { DEFAULT_LOCALE_DATA } from '@wisp/intl/config/defaultConfig'
import { getLocales } from 'expo-localization'

import { chooseLocale, MOBILE_SUPPORTED_LOCALES } from './chooseLocale'
import { getIntlConfig } from './getIntlConfig'
import { loadLocaleData } from './loadLocaleData'

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }))

// These rows depend on the order of the supported locales: 'en-AU' gets the first English entry
// and 'fr-BE' the first French one. Unsupported 'ko-KR' is skipped for the next tag. Matching is
// case-sensitive, so 'EN-us' is passed over too.
test.each([
  [[], 'en-US'],
  [['ko-KR', 'de-AT'], 'de-DE'],
  [['en-GB', 'fr-FR'], 'en-GB'],
  [['en-AU'], 'en-US'],
  [['es-MX'], 'es-419'],
  [['fr-BE'], 'fr-CA'],
  [['zh-Hant-TW'], 'zh-Hans'],
  [['EN-us', 'it-CH'], 'it-IT'],
])('a device in %j shows %s', (tags, locale) => {
  expect(chooseLocale(tags)).toBe(locale)
})

test('the configuration carries the data of the device’s language', async () => {
  jest.mocked(getLocales as () => { languageTag: string }[]).mockReturnValue([{ languageTag: 'de-AT' }])
  const config = await getIntlConfig('UTC')
  expect(config).toMatchObject({ locale: 'de-DE', timeZone: 'UTC', localeData: { locale: 'de-DE' } })
})

test('every locale loads its own bundle and catalogues, with a pattern for each date style', async () => {
  for (const locale of MOBILE_SUPPORTED_LOCALES) {
    const data = await loadLocaleData(locale)
    // A failed load falls back to English instead of throwing, so comparing the locale is what
    // exposes a broken bundle or catalogue.
    expect(data).toMatchObject({ locale, messages: {} })
    expect(Object.keys(data.dateTimeStyles)).toEqual(Object.keys(DEFAULT_LOCALE_DATA.dateTimeStyles))
  }
})
