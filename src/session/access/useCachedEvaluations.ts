import { useEffect, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { type EvaluationsByScope, type FlagEvaluation, hydrateFeatureFlagV2Cache } from './featureFlagV2Cache'

/**
 * The cached evaluations of every scope: read from storage once per sign-in, then updated through `remember`. Only the
 * first read delays rendering.
 */
export function useCachedEvaluations(isSignedIn: boolean) {
  const [cache, setCache] = useState<EvaluationsByScope | null>(null)
  const [isHydrated, setIsHydrated] = useState(false)

  useEffect(() => {
    if (!isSignedIn) return undefined
    let isCurrent = true
    const keep = (read: EvaluationsByScope) => {
      if (!isCurrent) return
      setCache(read)
      setIsHydrated(true)
    }
    hydrateFeatureFlagV2Cache().then(keep, (error: unknown) => {
      AppLogger.warn('FeatureFlagV2Provider: failed to read cached v2 feature flags', error)
      keep(new Map())
    })
    return () => {
      isCurrent = false
    }
  }, [isSignedIn])

  const remember = (key: string, evaluations: readonly FlagEvaluation[]) =>
    setCache((current) => current && new Map(current).set(key, evaluations))

  return { cache, remember, isHydrated }
}
