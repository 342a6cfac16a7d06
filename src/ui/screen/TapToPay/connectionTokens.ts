import { z } from 'zod'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { trackJsonParseFailure } from '@/transport/http/trackRequestFetchError'

const path = '/v1/kiosko/connection_tokens'
const tokenSchema = z.object({ secret: z.string() })
const firstCooldownMs = 500
const longestCooldownMs = 30_000

export class ConnectionTokenHttpError extends Error {
  override readonly name = 'ConnectionTokenHttpError'
  constructor(readonly status: number) {
    super(`Connection token request failed: ${status}`)
  }
}

export async function createConnectionToken(fetch: KelmorFetch): Promise<string> {
  const response = await fetch(path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: '{}',
  })
  if (!response.ok) throw new ConnectionTokenHttpError(response.status)
  const token = tokenSchema.safeParse(await response.json())
  if (token.success) return token.data.secret
  trackJsonParseFailure(path, token.error)
  throw new Error('Invalid connection token response')
}

export type TokenGuard = {
  inFlight: Promise<string> | null
  /** The number of 401 responses since the last success. */
  failures: number
  cooldownUntil: number
}

export const createTokenGuard = (): TokenGuard => ({ inFlight: null, failures: 0, cooldownUntil: 0 })

export const resetTokenGuard = (guard: TokenGuard): void => void Object.assign(guard, createTokenGuard())

/**
 * Fetches a token for the reader. Concurrent calls share one request. After a 401, calls reject during a cooldown that
 * doubles with each further 401.
 */
export function guardedConnectionToken(guard: TokenGuard, fetch: KelmorFetch): Promise<string> {
  if (guard.inFlight) return guard.inFlight
  if (Date.now() < guard.cooldownUntil) {
    return Promise.reject(new Error('Kiosko token fetch in cooldown after repeated auth failures'))
  }
  const request = createConnectionToken(fetch)
  guard.inFlight = request
  // After a reset the guard belongs to another account, so this request must not update it.
  const isCurrent = () => guard.inFlight === request
  request.then(
    () => {
      if (isCurrent()) resetTokenGuard(guard)
    },
    (error: unknown) => {
      if (!isCurrent()) return
      guard.inFlight = null
      if (!(error instanceof ConnectionTokenHttpError) || error.status !== 401) return
      guard.failures += 1
      const cooldown = firstCooldownMs * 2 ** (guard.failures - 1)
      guard.cooldownUntil = Date.now() + Math.min(longestCooldownMs, cooldown)
    },
  )
  return request
}
