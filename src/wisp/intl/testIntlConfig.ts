/*
 * Builds the configuration that tests pass to the formatters, with English from the default data
 * and other locales from their JSON bundle.
 */
import type { SupportedLocale } from './config/constants'
import { DEFAULT_LOCALE_DATA } from './config/defaultConfig'
import type { IntlConfig, LocaleBundle } from './types'

/** For tests: a configuration with synchronously loaded data. */
export function testIntlConfig(
  locale: SupportedLocale,
  messages: Record<string, string> = {},
  timeZone = 'Europe/Madrid',
): IntlConfig {
  // `messages` is not used for English, which keeps the messages of its default data.
  if (locale === 'en-US') return { locale, timeZone, localeData: DEFAULT_LOCALE_DATA }
  const bundle = require(`./data/${locale}.json`) as LocaleBundle
  return { locale, timeZone, localeData: { ...bundle, messages } }
}
