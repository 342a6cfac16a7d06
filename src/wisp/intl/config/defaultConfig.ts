import english from '../data/en-US.json'
import type { IntlConfig, LocaleData } from '../types'
import { DEFAULT_LOCALE } from './constants'
import { DEFAULT_TIME_ZONE } from './defaultTimeZone'

/** English is read when something is first formatted in it: an app in another language starts without. */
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

/** Its identity tells a missing provider apart from a real configuration. */
export const defaultConfig: IntlConfig = {
  locale: DEFAULT_LOCALE,
  timeZone: DEFAULT_TIME_ZONE,
  localeData: DEFAULT_LOCALE_DATA,
}
