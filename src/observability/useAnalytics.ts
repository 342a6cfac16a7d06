/*
 * Gives a component analytics functions that keep their identity while the API behind them may
 * change. Each call looks up the API in a ref at that moment, so a callback kept from an old
 * render still reaches the current one.
 */
import { useState } from 'react'
import {
  type ObservabilityApi,
  UninitializedObservabilityProviderError,
  useLatestApi,
  useObservabilityApi,
} from './ObservabilityApiContext'
import { reportDiagnostic } from './reportDiagnostic'
import type { AnalyticsFns } from './sinks'

const silent: AnalyticsFns = {
  action: () => {},
  link: () => {},
  modal: () => {},
  track: () => {},
  viewed: () => {},
}

/**
 * Nothing is queued: a call made while `current` is null is dropped.
 */
function forwardTo(latest: { readonly current: ObservabilityApi | null }): AnalyticsFns {
  return {
    action: (...args) => latest.current?.analytics.action(...args),
    link: (...args) => latest.current?.analytics.link(...args),
    modal: (...args) => latest.current?.analytics.modal(...args),
    track: (...args) => latest.current?.analytics.track(...args),
    viewed: (...args) => latest.current?.analytics.viewed(...args),
  }
}

/**
 * The nearest provider's analytics. The returned object is stable across renders. If there was no provider on the first
 * render, its functions stay no-ops.
 */
export function useAnalytics(): AnalyticsFns {
  const hasApi = useObservabilityApi() !== null
  const latest = useLatestApi()
  // The initializer runs at mount, not on later renders, so the missing provider is not reported
  // again each time.
  const [fns] = useState(() => {
    if (hasApi) return forwardTo(latest)
    reportDiagnostic(new UninitializedObservabilityProviderError('useAnalytics'))
    return silent
  })
  return fns
}
