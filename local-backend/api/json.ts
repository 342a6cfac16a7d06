const onRequest = Symbol('onRequest')

/** For a field that the response has only if the request names it in `expand`, and that costs work or a right to read. */
export const sentOnRequest = <Value>(read: () => Value): Value =>
  Object.assign(() => read(), { [onRequest]: true }) as Value

/**
 * Serializes a handler's result: drops `__typename`, and replaces a related object (a function) with its id
 * unless `expand` names it.
 */
export function toJson(value: unknown, expand: readonly string[], path = ''): unknown {
  if (typeof value === 'function') {
    const isExpanded = expand.some((wanted) => wanted === path || wanted.startsWith(`${path}.`))
    if (onRequest in value && !isExpanded) return null
    const related: unknown = (value as () => unknown)()
    return isExpanded || !hasId(related) ? toJson(related, expand, path) : related.id
  }
  if (Array.isArray(value)) return value.map((item) => toJson(item, expand, path))
  if (value === null || typeof value !== 'object') return value
  const fields = Object.entries(value).filter(([name]) => name !== '__typename')
  return Object.fromEntries(
    fields.map(([name, field]) => [name, toJson(field, expand, path ? `${path}.${name}` : name)]),
  )
}

const hasId = (value: unknown): value is { id: unknown } =>
  typeof value === 'object' && value !== null && 'id' in value
