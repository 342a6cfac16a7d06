import type { AnalyticsConfig, ErrorsConfig, ObservabilityConfig } from './ObservabilityConfig'
import type { Parameters } from './sinks'

/**
 * A nested provider's config: the outer config with its own settings on top. Settings merge key by key, so what the app
 * disabled stays disabled under a screen that only adds tags.
 */
export function mergeObservabilityConfig(
  outer: ObservabilityConfig,
  own: ObservabilityConfig,
): ObservabilityConfig {
  return {
    ...overlay(outer, own),
    errors: mergeErrors(outer.errors, own.errors),
    analytics: mergeAnalytics(outer.analytics, own.analytics),
    metrics: overlay(outer.metrics, own.metrics),
    _internal_observability: overlay(outer._internal_observability, own._internal_observability),
  }
}

const mergeErrors = (outer: ErrorsConfig | null | undefined, own: ErrorsConfig | null | undefined) => ({
  ...overlay(outer, own),
  projects: overlay(outer?.projects, own?.projects),
  tags: overlay(outer?.tags, own?.tags),
  extras: overlay(outer?.extras, own?.extras),
})

function mergeAnalytics(
  outer: AnalyticsConfig | null | undefined,
  own: AnalyticsConfig | null | undefined,
): AnalyticsConfig {
  const parameters: Record<string, Parameters> = { ...outer?.parameters }
  for (const [eventName, added] of Object.entries(own?.parameters ?? {})) {
    parameters[eventName] = { ...parameters[eventName], ...added }
  }
  return { ...overlay(outer, own), parameters }
}

/** Undefined and null fields do not override. */
function overlay<Fields extends object>(
  outer: Fields | null | undefined,
  own: Fields | null | undefined,
): Fields {
  const given = Object.entries(own ?? {}).filter(([, value]) => value !== undefined && value !== null)
  return { ...outer, ...Object.fromEntries(given) } as Fields
}
