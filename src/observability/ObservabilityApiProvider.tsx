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

/** Creates the three clients of the nearest configuration. */
export function ObservabilityApiProvider({
  updateMainHubOnMount = false,
  children,
}: ObservabilityApiProviderProps) {
  const isOutermost = useObservabilityApi() === null
  const config = useObservabilityConfig()
  // Clients live as long as their configuration: what they are made of must not be made again on a render.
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
  // Before the children render: a failure of their first render is to reach the right hub already.
  useState(() => {
    if (updateMainHubOnMount && isOutermost) api?.reports.getMainHub()?.makeMain()
  })
  return <ObservabilityApiContext value={api}>{children}</ObservabilityApiContext>
}
