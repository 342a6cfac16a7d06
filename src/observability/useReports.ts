/*
 * Gives a component `error` and `warning` functions with a fixed identity, which pass their
 * arguments to the API that the ref holds at the time of the call.
 */
import { useState } from 'react'
import {
  type ObservabilityApi,
  UninitializedObservabilityProviderError,
  useLatestApi,
  useObservabilityApi,
} from './ObservabilityApiContext'
import { reportDiagnostic } from './reportDiagnostic'
import type { ReportsFns } from './sinks'

const silent: ReportsFns = { error: () => {}, warning: () => {} }

function forwardTo(latest: { readonly current: ObservabilityApi | null }): ReportsFns {
  return {
    error: (...args) => latest.current?.reports.error(...args),
    warning: (...args) => latest.current?.reports.warning(...args),
  }
}

/** The nearest provider's error reporting. Stable, and a no-op without a provider, like `useAnalytics`. */
export function useReports(): ReportsFns {
  const hasApi = useObservabilityApi() !== null
  const latest = useLatestApi()
  // The choice is made once per mount: a component that mounted without a provider stays silent
  // even if one appears later, until it mounts again.
  const [fns] = useState(() => {
    if (hasApi) return forwardTo(latest)
    reportDiagnostic(new UninitializedObservabilityProviderError('useReports'))
    return silent
  })
  return fns
}
