import { type ReactNode, useMemo, useState } from 'react'
import { Analytics } from './analytics/Analytics'
import { Metrics } from './metrics/Metrics'
import {
  ObservabilityApiContext,
  useObservabilityApi,
  useObservabilityConfig,
} from './ObservabilityApiContext'
import { ReportsServer } from './reports/ReportsServer'

export type ObservabilityApiProviderProps = { updateMainHubOnMount?: boolean; children?: ReactNode }

/** Creates the analytics, metrics and reports clients for the nearest configuration. */
export function ObservabilityApiProvider({
  updateMainHubOnMount = false,
  children,
}: ObservabilityApiProviderProps) {
  const isOutermost = useObservabilityApi() === null
  const config = useObservabilityConfig()
  // Identity matters: the clients must be recreated only when the configuration changes.
  const api = useMemo(
    () =>
      config
        ? {
            analytics: new Analytics(config),
            metrics: new Metrics(config),
            reports: new ReportsServer(config),
          }
        : null,
    [config],
  )
  // Runs before the children render, so that an error in their first render already reaches the right hub.
  useState(() => {
    if (updateMainHubOnMount && isOutermost) api?.reports.getMainHub()?.makeMain()
  })
  return <ObservabilityApiContext value={api}>{children}</ObservabilityApiContext>
}
