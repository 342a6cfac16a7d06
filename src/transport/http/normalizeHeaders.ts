type HeaderSource = HeadersInit | null | undefined

/** Merges headers into a plain object. Those of `extra` are lower-cased and override those of `base`. */
export function normalizeHeaders(
  base: Readonly<Record<string, string>>,
  extra?: HeaderSource,
): Record<string, string> {
  const result = { ...base }
  for (const [name, value] of headerEntries(extra)) result[name.toLowerCase()] = value
  return result
}

/** The entries of any `HeadersInit`. Names are not normalized. */
export function headerEntries(headers: HeaderSource): [name: string, value: string][] {
  if (!headers) return []
  if (Array.isArray(headers)) return headers
  if (typeof headers.forEach === 'function') {
    const entries: [string, string][] = []
    ;(headers as Headers).forEach((value, name) => entries.push([name, value]))
    return entries
  }
  return Object.entries(headers as Record<string, string>)
}
