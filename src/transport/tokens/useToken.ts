import { useMemo, useState } from 'react'
import { useStable } from '@/utils/useStable'
import type { CapabilityToken } from './CapabilityToken'
import { chooseToken, type TokenMemory, type TokenResult } from './chooseToken'
import { getV2VerifiedToken } from './tokenForId'
import { type TokenScope, usePermissions } from './usePermissions'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

export type TokenArguments = TokenScope & {
  /** How often the permissions are asked for again, in milliseconds. */
  pollInterval?: number
  skip?: boolean
  /** Rights that the caller knows of from elsewhere. */
  extraPermissions?: readonly string[]
}

const fiveMinutes = 300_000
const none: readonly string[] = []

/**
 * One verified token for a compartment, with what the user may do there. Screens keep the token they have until a
 * better one is known, and get a marked one with the least rights when the backend stays silent.
 */
export function useToken({
  id,
  liveMode,
  apiKey,
  pollInterval = fiveMinutes,
  skip = false,
  extraPermissions = none,
}: TokenArguments): TokenResult {
  const scope = useStable({ id, liveMode, apiKey, skip })
  // When the scope changes, the query rests for one pass: nothing that is known of the old scope may count for the new.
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

/** Screens compare tokens by identity: an unchanged answer gives the same one. */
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

/** Tells a screen why its token holds so little. */
function markerOf(isDenied: boolean, error: TokenResult['error']): string | undefined {
  if (isDenied) return 'token_network_error_403'
  if (error?.networkError) return 'token_network_error'
  return error && 'token_error'
}
