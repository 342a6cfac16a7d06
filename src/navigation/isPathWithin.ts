const getSegments = (path: string) => (path.split(/[?#]/)[0] ?? '').split('/').filter(Boolean)

/** Compares whole segments: "/cardsettings" does not lie within "/cards". */
export function isPathWithin(path: string, folder: string): boolean {
  const segments = getSegments(path)
  return getSegments(folder).every((segment, index) => segment === segments[index])
}
