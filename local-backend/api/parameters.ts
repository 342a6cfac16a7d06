/*
 * Gathers the parameters of a request into one record. The body overrides the query, and the path
 * overrides both. Bracketed names are first collected in nested maps, which `toValue` then turns
 * into lists and records.
 */
import type { Context } from 'hono'

/** A request's path, query and body parameters in one record, not yet converted. */
export type Input = Record<string, unknown>

/** A request's parameters, and the related objects that it wants expanded. */
export async function readParameters(context: Context): Promise<{ input: Input; expand: string[] }> {
  const { expand, include_only: _selection, ...parameters } = await readQueryAndBody(context)
  return {
    input: { ...parameters, ...context.req.param() },
    expand: Array.isArray(expand) ? expand.map(String) : [],
  }
}

async function readQueryAndBody(context: Context): Promise<Input> {
  const query = fromPairs(new URL(context.req.url).searchParams)
  // An empty body must not reach `JSON.parse`, which would throw.
  const text = context.req.method === 'GET' ? '' : await context.req.text()
  if (!text) return query
  const isForm = context.req.header('content-type')?.includes('x-www-form-urlencoded')
  return { ...query, ...(isForm ? fromPairs(new URLSearchParams(text)) : (JSON.parse(text) as Input)) }
}

/** Reads "created[gte]=1", "expand[]=customer" and "items[0][price]=p" back into records and lists. */
function fromPairs(pairs: URLSearchParams): Input {
  // Maps keep the order of arrival even for numeric keys, which plain objects would sort.
  const root: Node = new Map()
  for (const [name, value] of pairs) {
    // "items[0][price]" gives the keys items, 0 and price; "expand[]" gives expand and an empty
    // key.
    const keys = [
      name.split('[')[0] ?? name,
      ...[...name.matchAll(/\[([^\]]*)\]/g)].map((match) => match[1] ?? ''),
    ]
    let node = root
    keys.forEach((key, depth) => {
      // An empty key takes the next index, so two `expand[]` pairs land at 0 and 1.
      const own = key === '' ? String(node.size) : key
      if (depth === keys.length - 1) return node.set(own, value)
      const next = node.get(own)
      const inner: Node = next instanceof Map ? next : new Map()
      node.set(own, inner)
      node = inner
    })
  }
  return toValue(root) as Input
}

type Node = Map<string, string | Node>

function toValue(node: string | Node): unknown {
  if (typeof node === 'string') return node
  const entries = [...node].map(([key, value]) => [key, toValue(value)] as const)
  // Only the keys 0, 1, 2 and so on, in that order, make a list; a lone `a[1]` stays a record.
  const isList = entries.length > 0 && entries.every(([key], index) => key === String(index))
  return isList ? entries.map(([, value]) => value) : Object.fromEntries(entries)
}

/**
 * Empty text counts as absent, so a default given with `??` applies.
 */
export const numberOf = (input: Input, name: string): number | undefined =>
  input[name] === undefined || input[name] === '' ? undefined : Number(input[name])

export const textOf = (input: Input, name: string): string | undefined => {
  const value = input[name]
  return typeof value === 'string' && value !== '' ? value : undefined
}
