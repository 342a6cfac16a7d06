import { isDeepStrictEqual } from 'node:util'
import type { Ledger } from '../ledger/ledger'
import type { Caller } from './caller'
import { ApiError } from './errors'

/** `name` is the method and path of a REST endpoint, or a mutation of the gateway. */
type Request = { name: string; input: object }

type Done = { request: Request; result: unknown }

const done = new WeakMap<Ledger, Map<string, Done>>()

/**
 * Runs a change once per idempotency key, business and mode; a repeat gets the first response. The key is looked up
 * before the handler runs, so a repeat needs no second step-up. A refusal changed nothing and leaves the key free.
 */
export async function onceForKey(
  { headers, ledger }: Caller,
  { name, input }: Request,
  change: () => unknown,
): Promise<unknown> {
  const key = headers.get('idempotency-key')
  if (!key) return change()
  const { challenge_secret: _secret, ...compared } = input as Record<string, unknown>
  const request = { name, input: compared }
  const known = done.get(ledger) ?? new Map<string, Done>()
  done.set(ledger, known)
  const before = known.get(key)
  if (!before) {
    const result = change()
    // Before anything is awaited: the second of two requests at once must find the first.
    known.set(key, { request, result })
    if (result instanceof Promise) result.catch(() => known.delete(key))
    return result
  }
  if (isDeepStrictEqual(before.request, request)) return before.result
  throw new ApiError(400, {
    error_type: 'idempotency_error',
    message: 'This key was used for another request.',
  })
}
