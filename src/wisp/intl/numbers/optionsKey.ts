/** The cache key of the formatter for these options. Built unmerged, as merging costs more than the formatting. */
export function optionsKey(kind: string, notation: string | undefined, options: object | undefined): string {
  let key = `${kind} ${notation}`
  for (const name in options) {
    const value = options[name as keyof typeof options] as string | number | boolean | undefined
    if (value !== undefined) key += ` ${name} ${value}`
  }
  return key
}
