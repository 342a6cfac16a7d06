/**
 * Declares the call signatures that the observability hooks of this folder hand to components.
 * These are types only, so what happens to a call depends on the provider behind it.
 */
export type Parameters = Record<string, unknown>

export type Tags = Record<string, string | number | boolean | null | undefined>

type Send = (eventName: string, parameters?: Parameters) => void

export type AnalyticsFns = { action: Send; link: Send; modal: Send; track: Send; viewed: Send }

export type MetricsFns = {
  increment: (name: string, tags?: Tags) => void
  /**
   * The number travels inside an object, as in `{ duration: 4 }`.
   */
  gauge: (name: string, value: { duration: number }, tags?: Tags) => void
  set: (name: string, value: unknown, tags?: Tags) => void
}

export type ReportOptions = {
  /** The reporting project that gets the report; the provider's own if left out. */
  project?: string
  tags?: Tags
  extras?: Record<string, unknown>
}

type Report = (errorOrMessage: unknown, options?: ReportOptions) => void

export type ReportsFns = { error: Report; warning: Report }

/**
 * Reports are called `errors` here, but `reports` on the API object that `useReports` forwards to.
 */
export type ObservabilityFns = { analytics: AnalyticsFns; metrics: MetricsFns; errors: ReportsFns }
