/*
 * Turns a configuration and one call's parameters into the flat set that goes out with an event.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { Parameters } from '../sinks'

/** Merges an event's parameters. Later ones win: config fields, "*" defaults, this event's defaults, the caller's. */
export function buildParams(
  config: ObservabilityConfig,
  eventName: string,
  parameters?: Parameters,
): Parameters | undefined {
  const { page, project, userId, release, boundaryViewToken } = config
  const standing = config.analytics?.parameters
  // Spreading an empty string or undefined adds no keys, so unset fields leave no trace. With `a:
  // 1` under "*" and `a: 2` under "paid", a "paid" event carries 2.
  const merged = {
    ...(page && { page }),
    ...(project && { project }),
    ...(userId && { user_id: userId }),
    ...(release && { release }),
    ...(boundaryViewToken && { boundary_view_token: boundaryViewToken }),
    ...standing?.['*'],
    ...standing?.[eventName],
    ...parameters,
  }
  return Object.keys(merged).length > 0 ? merged : undefined
}
