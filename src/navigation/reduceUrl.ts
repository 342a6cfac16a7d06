/** What analytics may know of an address: not its query, fragment or credentials. */
export function reduceUrl(url: string): string {
  if (!URL.canParse(url)) return url.split(/[?#]/)[0] ?? ''
  const { protocol, host, pathname } = new URL(url)
  return `${protocol}//${host}${pathname}`
}
