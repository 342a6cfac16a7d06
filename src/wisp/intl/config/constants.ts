export const DEFAULT_LOCALE = 'en-US'

/** The locales that have a data bundle in src/wisp/intl/data. */
export const locales = Object.freeze([
  'en-US',
  'de-DE',
  'en-GB',
  'es-419',
  'es-ES',
  'fr-CA',
  'fr-FR',
  'id-ID',
  'it-IT',
  'ja-JP',
  'nl-NL',
  'pt-BR',
  'sv-SE',
  'th-TH',
  'zh-Hans',
] as const)

export type SupportedLocale = (typeof locales)[number]

/** Pseudo-locales for reviewing messages. The app never selects them. */
export const DEBUG_LOCALES = Object.freeze(['en-US-x-MESSAGE-ID', 'en-US-x-STAR', 'en-US-x-WIDE'] as const)

export const SUPPORTED_LOCALES = Object.freeze([...locales, ...DEBUG_LOCALES])

export const DEFAULT_TIME_ZONE = platformTimeZone()

function platformTimeZone() {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || 'Etc/UTC'
  } catch {
    return 'Etc/UTC'
  }
}

export { DEFAULT_LOCALE as defaultLocale, DEFAULT_TIME_ZONE as browserTimeZone }
