import { useEffect, useEffectEvent } from 'react'
import { useReports } from '@/observability/useReports'
import { isTransientFrontendTransportError } from './isTransientFrontendTransportError'

type GateFailure = {
  errorType: 'TokenInitFailure' | 'CompartmentContextInitializationFailure'
  error: Error | undefined
  /** What is wrong when there is no error. */
  otherwise: string
  extras: Record<string, unknown>
}

/** Reports a failure when it appears, and again only when another one follows. */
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
