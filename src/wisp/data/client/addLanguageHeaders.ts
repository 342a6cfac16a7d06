import type { Headers } from '../Headers'

/** Sets the language headers, unless the caller already did. */
export function addLanguageHeaders(headers: Headers, locale: string): void {
  const preferred = globalThis.navigator?.languages ?? []
  if (!headers.has('Accept-Language'))
    headers.set('Accept-Language', [...new Set([locale, ...preferred])].join(','))
  if (!headers.has('Browser-Language')) headers.set('Browser-Language', preferred.join(','))
}
