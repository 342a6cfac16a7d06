import { getLocales } from 'expo-localization'

/** The languages that the person prefers, best first, as servers expect them. */
export function getAcceptLanguage(): string {
  const tags = readLocales().map(({ languageTag }) => languageTag)
  if (!tags.length) return 'en-US'
  return tags
    .map((tag, index) => (index === 0 ? tag : `${tag};q=${Math.max(0.1, 1 - 0.1 * index).toFixed(1)}`))
    .join(', ')
}

function readLocales(): { languageTag: string }[] {
  try {
    return getLocales()
  } catch {
    // The platform may lack the interface.
    return []
  }
}
