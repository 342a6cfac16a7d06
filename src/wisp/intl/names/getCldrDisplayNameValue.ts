import type { CldrFormatter } from '../cldr/CldrFormatter'
import { handleCldrFormatterError } from '../errors/handleCldrFormatterError'
import { getCurrencyISOCode } from '../numbers/currencies'
import type { DisplayNameType, IntlReports } from '../types'
import { type LocaleTag, parseLocaleTag } from './parseLocaleTag'

/** The name of a region, language or currency. An empty string if it has none; undefined if the lookup fails. */
export function getCldrDisplayNameValue(
  cldr: CldrFormatter,
  type: DisplayNameType,
  code: string,
  reports: IntlReports,
): string | undefined {
  try {
    const tag = parseLocaleTag(code, cldr.supplement('likelySubtags') as Record<string, string>)
    const names = (code: string) => lookUp(cldr, type, code, `${tag.language}-${tag.script}`)
    const name = names(code)
    if (name || !code.toLowerCase().startsWith(tag.language)) return name ?? ''
    const rest = {
      language: tag.language,
      region: territoryIn(code, tag),
      currency: undefined,
      timezone: undefined,
    }[type]
    return (rest && rest !== code && names(rest)) || ''
  } catch (error) {
    handleCldrFormatterError(error, reports)
    return undefined
  }
}

/** Only an explicit territory: "UK" alone parses as Ukrainian, whose likely territory would be the wrong country. */
function territoryIn(code: string, { territory }: LocaleTag) {
  return /[-_]/.test(code) ? territory : undefined
}

function lookUp(cldr: CldrFormatter, type: DisplayNameType, code: string, languageAndScript: string) {
  const name = (section: string, key: string) => cldr.text('localeDisplayNames', section, key)
  switch (type) {
    case 'currency':
      return cldr.text('numbers', 'currencies', getCurrencyISOCode(code), 'displayName')
    case 'region':
      return name('territories', code.toUpperCase()) ?? name('territories', code)
    case 'language':
      return name('languages', code.toLowerCase()) ?? name('languages', languageAndScript)
    case 'timezone':
      return undefined
  }
}
