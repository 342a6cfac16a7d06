/**
 * Splits a locale tag into language, script and territory by the shape of its parts, then fills
 * gaps from the likely-subtags table.
 */
export type LocaleTag = { language: string; script?: string; territory?: string }

/** Parses a locale tag and fills in its likely subtags: "zh-TW" gets the script Hant. */
export function parseLocaleTag(tag: string, likelySubtags: Readonly<Record<string, string>>): LocaleTag {
  const given = readTag(tag)
  const { language, script, territory } = given
  // The most specific key is tried first: for "zh-TW" that is "zh-TW", and "zh" comes last.
  const candidates = [[language, script, territory], [language, territory], [language, script], [language]]
  const likely = candidates
    .map((subtags) => likelySubtags[subtags.filter(Boolean).join('-')])
    .find((found) => found !== undefined)
  // Subtags given in the tag win. readTag omits absent ones, since a key set to undefined would
  // overwrite the likely value.
  return { ...(likely ? readTag(likely) : {}), ...given }
}

function readTag(tag: string): LocaleTag {
  const [language = '', ...rest] = tag.split(/[-_]/)
  const script = rest.find((subtag) => /^[a-z]{4}$/i.test(subtag))
  const territory = rest.find((subtag) => /^([a-z]{2}|\d{3})$/i.test(subtag))
  return {
    language: language.toLowerCase(),
    ...(script && { script: script.charAt(0).toUpperCase() + script.slice(1).toLowerCase() }),
    ...(territory && { territory: territory.toUpperCase() }),
  }
}
