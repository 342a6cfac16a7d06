import { getLanguages } from '@/platform/languages'

/** The `Accept-Language` value: the user's languages, most preferred first. */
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
    // The locale API may be unavailable on this platform.
    return []
  }
}
