import type { Parameters } from './sinks'

type Injected = (config: ObservabilityConfig, eventName: string, parameters?: Parameters) => void

export type ErrorsConfig = {
  disabled?: boolean
  /** Maps a project's name to its report destination. */
  projects?: Record<string, string>
  tags?: Record<string, string>
  extras?: Record<string, unknown>
  expectedJsErrors?: (string | RegExp)[]
  whitelistUrls?: (string | RegExp)[]
  captureUnhandledErrors?: boolean
  reportErrorsToAel?: boolean
  _internal_injected_methods_only?: boolean
}

export type AnalyticsConfig = {
  disabled?: boolean
  /** Default parameters: under "*" for every event, under an event's name for that event. */
  parameters?: Record<string, Parameters>
  parametersAllowList?: string[]
  disableCookies?: boolean
  cookieEnforcementMode?: string
  useLegacyEndpoint?: boolean
  maxPageLength?: number
  sessionization?: boolean
  sessionizationDomain?: string
}

export type MetricsConfig = {
  disabled?: boolean
  useAelMetricsEndpoint?: boolean
}

/** The configuration applied to every event, metric and report from a subtree. */
export type ObservabilityConfig = {
  service?: string
  project?: string
  release?: string
  page?: string
  userId?: string
  pageViewToken?: string
  boundaryViewToken?: string
  errors?: ErrorsConfig | null
  analytics?: AnalyticsConfig | null
  metrics?: MetricsConfig | null
  _internal_observability?: {
    analytics?: Partial<Record<'action' | 'link' | 'modal' | 'track' | 'viewed', Injected>>
  }
}
