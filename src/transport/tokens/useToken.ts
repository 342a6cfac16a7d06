import { useMemo, useState } from 'react'
import { useStable } from '@/utils/useStable'
import type { CapabilityToken } from './CapabilityToken'
import { chooseToken, type TokenMemory, type TokenResult } from './chooseToken'
import { getV2VerifiedToken } from './tokenForId'
import { type TokenScope, usePermissions } from './usePermissions'
import { permissionPollInterval } from './useVisiblePolling'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

export type TokenArguments = TokenScope & {
  /** How often the permissions are refetched, in milliseconds. */
  pollInterval?: number
  skip?: boolean
  /** Permissions that the caller has loaded elsewhere. */
  extraPermissions?: readonly string[]
}

const none: readonly string[] = []

/**
 * Returns a verified token for a compartment, with the user's permissions in it. Keeps the previous token until a newer
 * one has loaded. If all retries fail, returns a minimal token with an error marker among its permissions.
 */
export function useToken({
  id,
  liveMode,
  apiKey,
  pollInterval = permissionPollInterval,
  skip = false,
  extraPermissions = none,
}: TokenArguments): TokenResult {
  const scope = useStable({ id, liveMode, apiKey, skip })
  // When the scope changes, pause the query for one render, so that the old scope's data is never used for the new.
  const [committed, commit] = useState(scope)
  const isPaused = skip || committed !== scope
  if (committed !== scope) commit(scope)

  const { permissions, isDenied, retriesExhausted, ...query } = usePermissions(scope, pollInterval, isPaused)
  const marker = retriesExhausted && !isPaused ? markerOf(isDenied, query.error) : undefined
  const currentToken = useCurrentToken(scope, permissions, useStable(extraPermissions), marker)

  const [memory, remember] = useState<TokenMemory>({ isSettled: false, lastToken: undefined })
  const { memory: next, result } = chooseToken(memory, { ...query, skip, currentToken })
  if (next.isSettled !== memory.isSettled || next.lastToken !== memory.lastToken) remember(next)
  return result
}

/** Memoized: screens compare tokens by identity, so unchanged permissions must give the same token. */
function useCurrentToken(
  { id, liveMode, apiKey }: TokenScope,
  permissions: readonly string[] | undefined,
  extras: readonly string[],
  marker: string | undefined,
): CapabilityToken | undefined {
  return useMemo(() => {
    const everyones = [...extras, ...V2_USER_BASIC_PERMISSIONS, 'Tollgate_v2IsTokenEligible']
    if (marker) return getV2VerifiedToken([...everyones, marker], id, liveMode, apiKey)
    return permissions && getV2VerifiedToken([...permissions, ...everyones], id, liveMode, apiKey)
  }, [permissions, extras, marker, id, liveMode, apiKey])
}

/** A pseudo-permission that tells a screen why it got a minimal token. */
function markerOf(isDenied: boolean, error: TokenResult['error']): string | undefined {
  if (isDenied) return 'token_network_error_403'
  if (error?.networkError) return 'token_network_error'
  return error && 'token_error'
}
