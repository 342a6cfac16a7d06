/** "?a=1&b=2", or nothing at all without parameters. */
export function toQueryString(parameters: Readonly<Record<string, string>>): string {
  const text = new URLSearchParams(parameters).toString()
  return text && `?${text}`
}
