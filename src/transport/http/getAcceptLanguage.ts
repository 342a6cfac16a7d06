import { getLanguages } from '@/platform/languages'

/** The languages that the person prefers, best first, as servers expect them. */
export function getAcceptLanguage(): string {
  const tags = readLanguages()
  if (!tags.length) return 'en-US'
  return tags
    .map((tag, index) => (index === 0 ? tag : `${tag};q=${Math.max(0.1, 1 - 0.1 * index).toFixed(1)}`))
    .join(', ')
}

function readLanguages(): string[] {
  try {
    return getLanguages()
  } catch {
    // The platform may lack the interface.
    return []
  }
}
