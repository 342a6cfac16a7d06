/** The languages of recipients, by their country. */
export const RECIPIENT_COUNTRY_TO_LOCALE_MAP: Readonly<Record<string, string>> = Object.fromEntries(
  (
    'en-AU en-BE en-BS en-CA en-GB en-IE en-KE en-MU en-NA en-NZ en-PH en-SG en-US en-ZA ' +
    'de-AT de-CH de-DE de-LI fr-BJ fr-CI fr-FR fr-LU fr-SN es-EC es-ES es-MX es-PA es-SV el-CY el-GR ' +
    'bs-BA bg-BG cs-CZ da-DK et-EE am-ET fi-FI hr-HR hu-HU id-ID he-IL is-IS it-IT lt-LT lv-LV mn-MN mt-MT ' +
    'nl-NL no-NO pl-PL pt-PT ro-RO sr-RS sv-SE sl-SI sk-SK ar-TN tr-TR'
  )
    .split(' ')
    .map((locale) => [locale.slice(3), locale]),
)

/**
 * Codes are matched exactly, in upper case: 'CH' gives 'de-CH', while 'JP' or 'ch' has no entry
 * and gives the fallback, which is 'en-US' unless the caller passes another.
 */
export const recipientCountryToLocale = (country?: string, fallback = 'en-US'): string =>
  RECIPIENT_COUNTRY_TO_LOCALE_MAP[country ?? ''] ?? fallback
