type HeaderSource = HeadersInit | null | undefined

/** Plain headers: those of `base`, then those of `extra` under lower-case names, which win. */
export function normalizeHeaders(
  base: Readonly<Record<string, string>>,
  extra?: HeaderSource,
): Record<string, string> {
  const result = { ...base }
  for (const [name, value] of headerEntries(extra)) result[name.toLowerCase()] = value
  return result
}

/** The pairs of any form that a fetch takes, names as they were written. */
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
