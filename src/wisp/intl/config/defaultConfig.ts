import english from '../data/en-US.json'
import type { IntlConfig, LocaleData } from '../types'
import { DEFAULT_LOCALE, DEFAULT_TIME_ZONE } from './constants'

/** Getters defer loading the English data until it is first used, so launching in another language skips it. */
export const DEFAULT_LOCALE_DATA: LocaleData = {
  locale: DEFAULT_LOCALE,
  messages: {},
  get cldr() {
    return english.cldr
  },
  get dateTimeStyles() {
    return english.dateTimeStyles
  },
}

/** Used when there is no provider, which is detected by comparing with this object. */
export const defaultConfig: IntlConfig = {
  locale: DEFAULT_LOCALE,
  timeZone: DEFAULT_TIME_ZONE,
  localeData: DEFAULT_LOCALE_DATA,
}
