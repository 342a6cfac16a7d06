/*
 * Reports errors thrown while rendering and shows a view that can retry. Hooks can't be called in
 * a class, so a function component gathers the sinks, project and service and hands them to
 * InnerErrorBoundary as props. The class stores the error, sends it to the sinks, and renders
 * either the children or the error view.
 */
import { Component, type ComponentType, type ErrorInfo, memo, type ReactNode } from 'react'
import { DebugBoundary } from './DebugBoundary'
import { useObservabilityConfig, useProject } from './ObservabilityApiContext'
import type { AnalyticsFns, MetricsFns, ReportsFns } from './sinks'
import { useAnalytics } from './useAnalytics'
import { useMetrics } from './useMetrics'
import { useReports } from './useReports'

export type ErrorViewProps = { error: unknown; reset: () => void }

type OwnProps = {
  /** A constant that identifies this boundary in reports. */
  uuid: string
  /** The name of the wrapped component. */
  component: string
  errorView: ComponentType<ErrorViewProps>
  onError?: (error: unknown, info: ErrorInfo) => void
  children?: ReactNode
}

type Sinks = {
  analyticsTrack: AnalyticsFns['track']
  metricIncrement: MetricsFns['increment']
  reportError: ReportsFns['error']
  project: string | undefined
  service: string | undefined
}

export type ErrorBoundaryProps = OwnProps & Partial<Sinks>

/** Catches render errors, reports them under the nearest provider's project and service, and offers a retry. */
export const ErrorBoundary = memo(function ErrorBoundary(props: ErrorBoundaryProps) {
  const sinks = {
    analyticsTrack: useAnalytics().track,
    metricIncrement: useMetrics().increment,
    reportError: useReports().error,
    project: useProject(),
    service: useObservabilityConfig()?.service,
  }
  // Own props are spread last, so a caller may replace a single sink. A prop passed explicitly as
  // undefined also wins over the context value.
  return <InnerErrorBoundary {...sinks} {...props} />
})

const eventName = 'frontend.observability.error_boundary'
const maxStackLength = 500
/**
 * Trims before cutting, so that leading whitespace doesn't use up the limit: a space and 2000
 * characters give 500 characters, not 499. A missing stack stays undefined.
 */
const shorten = (stack: string | null | undefined) => stack?.trim().slice(0, maxStackLength)

export class InnerErrorBoundary extends Component<OwnProps & Sinks, { error: unknown }> {
  override state = { error: null }

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  /**
   * An arrow function, because the error view calls it detached from the instance. Children that
   * still throw are caught and reported anew.
   */
  reset = (): void => this.setState({ error: null })

  override componentDidCatch(error: unknown, info: ErrorInfo): void {
    const { uuid, component, project, service, ...sinks } = this.props
    const errorBoundaryUuid = `${uuid}-WISPROOT`
    const place = { service, project, component, uuid: errorBoundaryUuid }
    const { message, stack } = error instanceof Error ? error : new Error(String(error))
    sinks.reportError(`ErrorBoundary error '${message}'`, {
      tags: { errorBoundaryUuid },
      extras: { ...place, componentStack: shorten(info.componentStack), jsStack: shorten(stack) },
    })
    sinks.analyticsTrack(eventName, place)
    sinks.metricIncrement(eventName, place)
    // Comes last, so the three sinks have already been called if the owner's callback throws.
    sinks.onError?.(error, info)
  }

  override render(): ReactNode {
    const { project, errorView: ErrorView, children } = this.props
    const { error } = this.state
    return (
      <DebugBoundary category="ErrorBoundary" name={project} color="#B3093C">
        {error === null ? children : <ErrorView error={error} reset={this.reset} />}
      </DebugBoundary>
    )
  }
}
