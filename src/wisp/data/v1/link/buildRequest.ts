import { IDEMPOTENCY_KEY_HEADER } from '../../classic/withIdempotencyKey'
import type { HeaderRecord } from '../../FetchFunction'
import type { Selected } from './selectedPaths'

type Input = Record<string, unknown>

export type RestRequest = { url: string; method: string; headers: HeaderRecord; body?: string }

type Call = { method: string; runtimePath: string; input?: Input | null; idempotencyKey?: unknown }

/** The input's fields go into the path where it names them, the others into the query string or the body. */
export function buildRequest(call: Call, { expand, includeOnly }: Selected): RestRequest {
  const { method, idempotencyKey } = call
  const rest: Input = { ...call.input }
  const path = call.runtimePath.replace(/:(\w+)/g, (_, name: string) => {
    const value = pathValue(name, rest[name])
    delete rest[name]
    return value
  })
  const parameters = unwrap({
    ...rest,
    ...(expand.length > 0 && { expand }),
    ...(includeOnly.length > 0 && { include_only: includeOnly }),
  }) as Input
  const headers: HeaderRecord =
    typeof idempotencyKey === 'string' && idempotencyKey ? { [IDEMPOTENCY_KEY_HEADER]: idempotencyKey } : {}
  if (method !== 'GET') return { url: path, method, headers, body: JSON.stringify(parameters) }
  const query = toPairs(parameters).join('&')
  return { url: query ? `${path}?${query}` : path, method, headers }
}

/** Ids arrive from links: one such as "../refunds" must not send the user's credentials somewhere else. */
function pathValue(name: string, value: unknown): string {
  const text = typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  if (text === '' || text === '.' || text === '..') throw new Error(`The call needs a value for "${name}"`)
  return encodeURIComponent(text)
}

/** A form sends what it leaves alone, what it fills and what it empties in wrappers of their own. */
function unwrap(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(unwrap)
  if (typeof value !== 'object' || value === null) return value
  if ('pbe_value' in value) return unwrap(value.pbe_value)
  if ('pbe_empty' in value) return ''
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, unwrap(inner)]))
}

/** "created[gte]=1", "status[]=paid", "items[0][price]=p" */
function toPairs(value: unknown, name = ''): string[] {
  if (value === undefined || value === null) return []
  if (typeof value !== 'object') return [`${name}=${encodeURIComponent(String(value as string))}`]
  const isList = Array.isArray(value)
  return Object.entries(value).flatMap(([key, inner]) => {
    const isPlainItem = isList && (typeof inner !== 'object' || inner === null)
    const part = isPlainItem ? '' : encodeURIComponent(key)
    return toPairs(inner, name ? `${name}[${part}]` : part)
  })
}
