/** Returns "?a=1&b=2", or an empty string if there are no parameters. */
export function toQueryString(parameters: Readonly<Record<string, string>>): string {
  const text = new URLSearchParams(parameters).toString()
  return text && `?${text}`
}
