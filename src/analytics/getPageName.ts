/** The route as people who read the figures know it: groups of routes have no place in it. */
export function getPageName(segments: readonly string[]): string | undefined {
  const plain = segments.filter((segment) => !/^\(.*\)$/.test(segment))
  return plain.length > 0 ? `/${plain.join('/')}` : undefined
}
