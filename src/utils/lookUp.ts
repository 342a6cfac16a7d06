/** The entry of a table under a key that came from outside: "constructor" stands in no table of ours. */
export function lookUp<Value>(
  table: Readonly<Record<string, Value>>,
  key: string | null | undefined,
): Value | undefined {
  return typeof key === 'string' && Object.hasOwn(table, key) ? table[key] : undefined
}
