type Part = Record<string, unknown> | unknown[]

function isPart(value: unknown): value is Part {
  if (typeof value !== 'object' || value === null) return false
  const prototype: unknown = Object.getPrototypeOf(value)
  return prototype === Array.prototype || prototype === Object.prototype || prototype === null
}

const mapPart = (part: Part, change: (value: unknown) => unknown): Part =>
  Array.isArray(part)
    ? part.map(change)
    : Object.fromEntries(Object.entries(part).map(([name, value]) => [name, change(value)]))

function hasSameFields(left: Part, right: Part): boolean {
  const names = Object.keys(left)
  return (
    names.length === Object.keys(right).length &&
    names.every((name) => name in right && Object.is(Reflect.get(left, name), Reflect.get(right, name)))
  )
}

/**
 * Lets `change` mutate a deep copy of plain objects and arrays, and returns the result with structural sharing:
 * unchanged parts keep their identity; the root and every object or array on the path to a change are new.
 */
export function changeCopy<Value>(value: Value, change: (copy: Value) => void): Value {
  const originals = new Map<unknown, Part>()

  function copy(part: unknown): unknown {
    if (!isPart(part)) return part
    const copied = mapPart(part, copy)
    originals.set(copied, part)
    return copied
  }

  function settle(part: unknown): unknown {
    if (!isPart(part)) return part
    const settled = mapPart(part, settle)
    const unchanged = originals.get(part) ?? part
    return hasSameFields(unchanged, settled) ? unchanged : settled
  }

  const working = copy(value) as Value
  change(working)
  return (isPart(working) ? mapPart(working, settle) : working) as Value
}
