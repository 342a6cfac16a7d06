/** The route as analytics reports it, without route group segments such as "(signedIn)". */
export function getPageName(segments: readonly string[]): string | undefined {
  const plain = segments.filter((segment) => !/^\(.*\)$/.test(segment))
  return plain.length > 0 ? `/${plain.join('/')}` : undefined
}
