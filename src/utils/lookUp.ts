/** Looks up an untrusted key, ignoring inherited properties such as "constructor". */
export function lookUp<Value>(
  table: Readonly<Record<string, Value>>,
  key: string | null | undefined,
): Value | undefined {
  return typeof key === 'string' && Object.hasOwn(table, key) ? table[key] : undefined
}
