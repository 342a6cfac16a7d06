import type { IntlConfig } from '@wisp/intl'

import { getLanguages } from '@/platform/languages'
import { chooseLocale } from './chooseLocale'
import { loadLocaleData } from './loadLocaleData'

/** The formatting configuration for the device's languages and the given time zone. */
export async function getIntlConfig(timeZone: string): Promise<IntlConfig> {
  const locale = chooseLocale(getLanguages())
  const localeData = await loadLocaleData(locale)
  return { locale: localeData.locale, timeZone, localeData }
}
