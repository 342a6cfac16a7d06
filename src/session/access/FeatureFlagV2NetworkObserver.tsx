import { useEffect, useEffectEvent } from 'react'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import type { CapabilityToken, LiveMode } from '@/transport/tokens/CapabilityToken'
import { withoutNulls } from '@/utils/withoutNulls'
import type { FlagEvaluation } from './featureFlagV2Cache'
import useFeatureFlagsV2Query from './useFeatureFlagsV2Query'

export type FeatureFlagV2RequestScope = { compartmentId: string; liveMode: LiveMode }

export type FlagReport =
  { kind: 'loading' } | { kind: 'error' } | { kind: 'loaded'; evaluations: readonly FlagEvaluation[] }

type Props = {
  token: CapabilityToken
  scope: FeatureFlagV2RequestScope
  /** When true, a response for another compartment or mode is treated as an error. */
  isChecked: boolean
  onReport: (report: FlagReport) => void
}

/** Fetches the flags of one scope. Each scope mounts its own instance, so that responses never mix. */
export function FeatureFlagV2NetworkObserver({ token, scope, isChecked, onReport }: Props) {
  const { data, error, loading } = useFeatureFlagsV2Query({ token, component: 'FeatureFlagV2Provider' })
  const report = useEffectEvent(() => {
    if (loading) return onReport({ kind: 'loading' })
    if (error) {
      reportQueryError('FeatureFlagV2Provider: failed to fetch v2 feature flags', error)
      return onReport({ kind: 'error' })
    }
    const answer = data?.v2EvaluateFeatureFlagsV2
    const isOfScope =
      (!answer?.id || answer.id === scope.compartmentId) &&
      answer?.livemode === (scope.liveMode === 'FORCE_LIVE')
    if (Array.isArray(answer?.evaluations) && (isOfScope || !isChecked)) {
      // One malformed entry would also make the stored copy unreadable.
      const evaluations = withoutNulls(answer.evaluations).filter(
        ({ key, value }) => typeof key === 'string' && typeof value === 'boolean',
      )
      return onReport({ kind: 'loaded', evaluations })
    }
    // The response is unusable. Report an error, so that screens waiting for the flags continue without them.
    if (data) onReport({ kind: 'error' })
  })
  useEffect(() => report(), [data, error, loading])
  return null
}
