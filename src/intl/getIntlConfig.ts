import type { IntlConfig } from '@wisp/intl'
import { getLocales } from 'expo-localization'

import { chooseLocale } from './chooseLocale'
import { loadLocaleData } from './loadLocaleData'

/** The formatting configuration for the device's languages and the given time zone. */
export async function getIntlConfig(timeZone: string): Promise<IntlConfig> {
  const locale = chooseLocale(getLocales().map(({ languageTag }) => languageTag))
  const localeData = await loadLocaleData(locale)
  return { locale: localeData.locale, timeZone, localeData }
}
