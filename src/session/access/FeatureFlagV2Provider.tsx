/*
 * Turns evaluated feature flags into a context value and decides when the server may be asked. A
 * mounted observer reports loading, error or loaded for the current request scope, and a loaded
 * result goes to the cache if the cache scope is complete, or else to local state. The value is
 * derived from whichever of the two applies. Stored results and failures carry a key, so that
 * those of an earlier scope are not shown after a switch.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { getIdFromToken, getLiveModeFromToken } from '@/transport/tokens/tokenFields'
import { FeatureFlags } from './FeatureFlags'
import {
  FeatureFlagV2NetworkObserver,
  type FeatureFlagV2RequestScope,
  type FlagReport,
} from './FeatureFlagV2NetworkObserver'
import {
  type FeatureFlagV2CacheScope,
  getFeatureFlagV2CacheKey,
  type FlagEvaluation,
  writeFeatureFlagV2Cache,
} from './featureFlagV2Cache'
import { Gates } from './Gates'
import { useCachedEvaluations } from './useCachedEvaluations'
import { FeatureFlagV2Context } from './useFeatureFlagV2'

type Props = {
  token?: CapabilityToken | null | undefined
  cacheScope?: Partial<FeatureFlagV2CacheScope> | null | undefined
  requestScope?: FeatureFlagV2RequestScope | undefined
  /** Shown while the cached flags are being read. */
  cacheHydrationFallback?: ReactNode
  children?: ReactNode
}

/**
 * Encodes both parts as a JSON array, so wksp_1 in FORCE_TEST gives ["wksp_1","FORCE_TEST"] and
 * two different scopes cannot share a key.
 */
const keyOf = (scope: FeatureFlagV2RequestScope) => JSON.stringify([scope.compartmentId, scope.liveMode])

/** Provides the cached flags at once, and the server's as soon as they arrive. */
export function FeatureFlagV2Provider({
  token,
  cacheScope,
  cacheHydrationFallback,
  children,
  ...props
}: Props) {
  const usableScope = isUsable(cacheScope) ? cacheScope : null
  const cacheKey = usableScope && getFeatureFlagV2CacheKey(usableScope)
  const { cache, remember, isHydrated } = useCachedEvaluations(cacheKey !== null)
  // Kept with its request key because this state outlives a scope change; the lookup further down
  // ignores it when the keys differ.
  const [uncached, setUncached] = useState<{ key: string; evaluations: readonly FlagEvaluation[] } | null>(
    null,
  )
  const [failedKey, setFailedKey] = useState<string | null>(null)

  const scopeOfToken = toScope(token)
  const requestScope = props.requestScope ?? scopeOfToken
  const requestKey = requestScope && keyOf(requestScope)
  // The token lags behind a switch; until it catches up, it would fetch the previous scope's flags.
  const canAsk =
    token &&
    requestScope &&
    scopeOfToken &&
    keyOf(scopeOfToken) === requestKey &&
    (!usableScope || isHydrated)

  const evaluations = cacheKey
    ? cache?.get(cacheKey)
    : uncached?.key === requestKey
      ? uncached?.evaluations
      : undefined
  // Without a request scope nothing is fetched, which counts as a failure so that screens do not
  // wait for flags.
  const hasFailed = requestKey ? failedKey === requestKey : true

  function receive(report: FlagReport): void {
    if (!requestKey) return
    // A loading report also clears the failure, so a new attempt returns to the waiting state if
    // no flags are held.
    setFailedKey(report.kind === 'error' ? requestKey : null)
    if (report.kind !== 'loaded') return
    if (!usableScope || !cacheKey) return setUncached({ key: requestKey, evaluations: report.evaluations })
    remember(cacheKey, report.evaluations)
    writeFeatureFlagV2Cache(usableScope, report.evaluations).catch((error: unknown) =>
      AppLogger.warn('FeatureFlagV2Provider: failed to persist v2 feature flags', error),
    )
  }

  // Every screen that reads a flag renders again when this changes.
  const value = useMemo(() => {
    const enabled = (evaluations ?? []).filter((evaluation) => evaluation.value).map(({ key }) => key)
    // Flags already held win over a failed refresh: hasLoaded stays true and hasError stays false.
    // An empty list of evaluations also counts as loaded.
    return {
      enabledFlags: enabled.filter((name) => FeatureFlags.includes(name)),
      enabledGates: enabled.filter((name) => (Gates as readonly string[]).includes(name)),
      hasLoaded: evaluations !== undefined,
      hasError: evaluations === undefined && hasFailed,
    }
  }, [evaluations, hasFailed])

  return (
    <FeatureFlagV2Context value={value}>
      {canAsk && (
        <FeatureFlagV2NetworkObserver
          key={requestKey}
          token={token}
          scope={requestScope}
          isChecked={props.requestScope !== undefined}
          onReport={receive}
        />
      )}
      {usableScope && !isHydrated ? cacheHydrationFallback : children}
    </FeatureFlagV2Context>
  )
}

/**
 * Compares testMode with undefined because false is a valid value, whereas an empty id makes the
 * scope unusable.
 */
function isUsable(scope: Props['cacheScope']): scope is FeatureFlagV2CacheScope {
  return Boolean(scope?.userId && scope.accountId && scope.testMode !== undefined)
}

function toScope(token: Props['token']): FeatureFlagV2RequestScope | undefined {
  const compartmentId = getIdFromToken(token)
  const liveMode = getLiveModeFromToken(token)
  return compartmentId && liveMode ? { compartmentId, liveMode } : undefined
}
