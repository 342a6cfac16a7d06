/** Describes a value's type and keys or length without revealing its contents. */
export function describeInputShape(input: unknown): { type: string; length?: number; keys?: string[] } {
  if (input === null) return { type: 'null' }
  if (Array.isArray(input)) return { type: 'array', length: input.length }
  if (typeof input === 'object') return { type: 'object', keys: Object.keys(input).sort() }
  return { type: typeof input }
}
