import { defaultLocale, locales, type SupportedLocale } from '@wisp/intl/config/constants'

/** In this order: of several entries for a language, the first one serves its other regions. */
export const MOBILE_SUPPORTED_LOCALES = locales

/** The first device language that the app knows, exactly or at least by its language. */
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
