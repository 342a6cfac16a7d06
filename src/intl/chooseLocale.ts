import { defaultLocale, locales, type SupportedLocale } from '@wisp/intl/config/constants'

/** Order matters: the first entry for a language is the fallback for its other regions. */
export const MOBILE_SUPPORTED_LOCALES = locales

/** The locale for the first supported device language, matched by full tag or else by language. */
export function chooseLocale(deviceTags: readonly string[]): SupportedLocale {
  for (const tag of deviceTags) {
    const match =
      MOBILE_SUPPORTED_LOCALES.find((locale) => locale === tag) ??
      MOBILE_SUPPORTED_LOCALES.find((locale) => languageOf(locale) === languageOf(tag))
    if (match) return match
  }
  return defaultLocale
}

function languageOf(tag: string) {
  return tag.split('-')[0]
}
