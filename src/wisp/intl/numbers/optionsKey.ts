/**
 * The options as a text, to find the formatter that was made for them. Merging them first would cost more than the
 * formatting itself.
 */
export function optionsKey(kind: string, notation: string | undefined, options: object | undefined): string {
  let key = `${kind} ${notation}`
  for (const name in options) {
    const value = options[name as keyof typeof options] as string | number | boolean | undefined
    if (value !== undefined) key += ` ${name} ${value}`
  }
  return key
}
