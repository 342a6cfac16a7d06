/*
 * Gives a component metrics functions with a fixed identity, which find the current API through a
 * ref when called. Effects can therefore list them as dependencies without running again.
 */
import { useState } from 'react'
import {
  type ObservabilityApi,
  UninitializedObservabilityProviderError,
  useLatestApi,
  useObservabilityApi,
} from './ObservabilityApiContext'
import { reportDiagnostic } from './reportDiagnostic'
import type { MetricsFns } from './sinks'

function forwardTo(latest: { readonly current: ObservabilityApi | null }): MetricsFns {
  return {
    increment: (...args) => latest.current?.metrics.increment(...args),
    gauge: (...args) => latest.current?.metrics.gauge(...args),
    set: (...args) => latest.current?.metrics.set(...args),
  }
}

/** The nearest provider's metrics. Unlike analytics and reports, they start working if a provider appears later. */
export function useMetrics(): MetricsFns {
  const hasApi = useObservabilityApi() !== null
  const latest = useLatestApi()
  // A missing provider is reported at mount, but the forwarding functions are returned all the
  // same. Calls are dropped until the ref holds an API.
  const [fns] = useState(() => {
    if (!hasApi) reportDiagnostic(new UninitializedObservabilityProviderError('useMetrics'))
    return forwardTo(latest)
  })
  return fns
}
