/** Deep equality for arrays and plain objects; everything else is compared by identity. */
export function isEqualByValue(one: unknown, other: unknown): boolean {
  // Settles equal primitives and shared references. NaN equals itself here, while 0 and -0 differ.
  if (Object.is(one, other)) return true
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((item, index) => isEqualByValue(item, other[index]))
  }
  if (!isPlainRecord(one) || !isPlainRecord(other)) return false
  const names = Object.keys(one)
  // With equal counts, finding each name in `other` proves that the names match. `hasOwn` tells `{
  // a: undefined }` from `{ b: undefined }`.
  return (
    names.length === Object.keys(other).length &&
    names.every((name) => Object.hasOwn(other, name) && isEqualByValue(one[name], other[name]))
  )
}

function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false
  const prototype: unknown = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}
