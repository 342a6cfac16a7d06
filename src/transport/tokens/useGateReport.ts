import { useEffect, useEffectEvent } from 'react'
import { useReports } from '@/observability/useReports'
import { isTransientFrontendTransportError } from './isTransientFrontendTransportError'

type GateFailure = {
  errorType: 'TokenInitFailure' | 'CompartmentContextInitializationFailure'
  error: Error | undefined
  /** The message to report when there is no error object. */
  otherwise: string
  extras: Record<string, unknown>
}

/** Reports a failure once, and again only when its message changes or it recurs. */
export function useGateReport({ errorType, error, otherwise, extras }: GateFailure, isFailed: boolean): void {
  const reports = useReports()
  const isWorthIt = isFailed && !isTransientFrontendTransportError(error)
  const message = `WithRootToken: ${error ? String(error) : otherwise}`
  const report = useEffectEvent(() =>
    reports.error(message, {
      project: 'wisp_core',
      tags: { component: 'WithRootToken', errorType },
      extras,
    }),
  )
  useEffect(() => {
    if (isWorthIt) report()
  }, [isWorthIt, message])
}
