import { IDEMPOTENCY_KEY_HEADER } from '../../classic/withIdempotencyKey'
import type { HeaderRecord } from '../../FetchFunction'
import type { Selected } from './selectedPaths'

type Input = Record<string, unknown>

export type RestRequest = { url: string; method: string; headers: HeaderRecord; body?: string }

type Call = { method: string; runtimePath: string; input?: Input | null; idempotencyKey?: unknown }

/** Input fields named in the path fill it in; the others go in the query string (GET) or the JSON body. */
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

/** Ids can come from deep links: one such as "../refunds" must not send an authenticated request to another path. */
function pathValue(name: string, value: unknown): string {
  const text = typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  if (text === '' || text === '.' || text === '..') throw new Error(`The call needs a value for "${name}"`)
  return encodeURIComponent(text)
}

/** Unwraps form values: `pbe_value` becomes its value, and `pbe_empty` (a cleared field) an empty string. */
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
