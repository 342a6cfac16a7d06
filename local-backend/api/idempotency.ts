import { isDeepStrictEqual } from 'node:util'
import type { Ledger } from '../ledger/ledger'
import { type Asker, type Input, Refusal, type RestRoute } from './answers'

type Done = { path: string; input: Input; result: unknown }

const done = new WeakMap<Ledger, Map<string, Done>>()

/**
 * A change that comes again under the same key has happened already: it is answered as the first time. A refusal
 * changed nothing, so the key stays free.
 */
export async function onceForKey(
  { headers, ledger }: Asker,
  { method, path }: RestRoute,
  input: Input,
  change: () => unknown,
): Promise<unknown> {
  const key = headers.get('idempotency-key')
  if (!key || method === 'GET') return change()
  const known = done.get(ledger) ?? new Map<string, Done>()
  done.set(ledger, known)
  const before = known.get(key)
  if (!before) {
    const result = change()
    // Before anything is awaited: the second of two requests at once must find the first.
    known.set(key, { path, input, result })
    if (result instanceof Promise) result.catch(() => known.delete(key))
    return result
  }
  if (before.path === path && isDeepStrictEqual(before.input, input)) return before.result
  throw new Refusal(400, {
    error_type: 'idempotency_error',
    message: 'This key was used for another request.',
  })
}
