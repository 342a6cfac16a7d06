import {
  type ComponentType,
  type ErrorInfo,
  type ReactElement,
  type ReactNode,
  Suspense,
  useContext,
  useEffect,
  useMemo,
  useRef,
} from 'react'
import { ErrorBoundary, type ErrorViewProps } from '@/observability/ErrorBoundary'
import { ObservabilityProvider } from '@/observability/ObservabilityProvider'
import { coreAnalyticsEvents, coreMetricsEvents } from './coreEvents'
import { MoneyManagementWispContext } from './MoneyManagementWispContext'
import { type ObservabilityScope, ObservabilityScopeContext } from './ObservabilityScopeContext'
import { useAnalytics, useMetrics } from './scopedObservability'

export type AttachErrorViewProps = ErrorViewProps & { project: string }

type Fallbacks = {
  /** Replaces the component after a render error; false passes the error to the next boundary up. */
  ErrorComponent: ComponentType<AttachErrorViewProps> | false
  /** Shown while a child suspends (null shows nothing); false defers to the next Suspense boundary up. */
  LoadingFallback: ReactElement | null | false
}

export type AttachOptions = Fallbacks & {
  /** Eight characters, unique per `attach` call. */
  uuid: string
  /** The project that gets the reports. */
  project: string
  component: string
  headlessComponent: string
  onError?: (error: unknown, info: ErrorInfo) => void
}

type WithResult = { children: (result: never) => ReactNode }
type ResultOf<HeadlessProps extends WithResult> = Parameters<HeadlessProps['children']>[0]

/** Causes a type error when a field of the headless result does not match the UI prop of the same name. */
type Fitting<Result, UiProps> =
  Result extends Pick<UiProps, keyof Result & keyof UiProps> ? unknown : 'The result does not fit the Ui'

export type AttachedProps<HeadlessProps extends WithResult, UiProps> = Omit<HeadlessProps, 'children'> &
  Omit<UiProps, keyof ResultOf<HeadlessProps>> &
  Partial<Fallbacks>

const errorBoundaryUuid = 'E6F1ZA00'

/**
 * Combines a headless component and a UI component into an ordinary component. Call it once, at module level: a call
 * during render would create a new component type, and so remount it, every time.
 */
export function attach<HeadlessProps extends WithResult, UiProps extends object>(
  Headless: ComponentType<HeadlessProps> & Fitting<ResultOf<HeadlessProps>, UiProps>,
  Ui: ComponentType<UiProps>,
  options: AttachOptions,
): ComponentType<AttachedProps<HeadlessProps, UiProps>> {
  const { uuid, project, component, headlessComponent } = options
  const scope = { project, uuid, component, headlessComponent }
  const names = { uuid, component, headlessComponent }
  const errors = { tags: { attachUuid: uuid }, extras: names }
  const analytics = { parameters: { '*': names } }
  const Logic = Headless as unknown as ComponentType<{ children: (result: object) => ReactNode }>

  function Attached({
    ErrorComponent = options.ErrorComponent,
    LoadingFallback = options.LoadingFallback,
    ...passedOn
  }: Partial<Fallbacks>) {
    const onError = useRenderErrorReport(options)
    useViewedOnce(scope)
    // Memoized: a new component type would remount the error view and reset its state.
    const errorView = useMemo(() => ErrorComponent && withProject(ErrorComponent, project), [ErrorComponent])

    let content = (
      <Logic {...passedOn}>{(result) => <Ui {...({ ...passedOn, ...result } as UiProps)} />}</Logic>
    )
    if (LoadingFallback !== false) content = <Suspense fallback={LoadingFallback}>{content}</Suspense>
    if (errorView) {
      content = (
        <ErrorBoundary uuid={errorBoundaryUuid} component={component} errorView={errorView} onError={onError}>
          {content}
        </ErrorBoundary>
      )
    }
    return (
      <ObservabilityProvider project={project} errors={errors} analytics={analytics}>
        <ObservabilityScopeContext value={scope}>{content}</ObservabilityScopeContext>
      </ObservabilityProvider>
    )
  }
  Attached.displayName = component
  return Attached as ComponentType<AttachedProps<HeadlessProps, UiProps>>
}

const withProject = (ErrorComponent: ComponentType<AttachErrorViewProps>, project: string) =>
  function AttachErrorView(props: ErrorViewProps) {
    return <ErrorComponent {...props} project={project} />
  }

function useViewedOnce(scope: ObservabilityScope): void {
  const analytics = useAnalytics()
  const isSent = useRef(false)
  useEffect(() => {
    if (isSent.current) return
    isSent.current = true
    analytics.viewed(coreAnalyticsEvents.attach_component.viewed, scope)
  }, [analytics, scope])
}

/** Uses the sinks outside the attached component: its children are unmounted when it fails. */
function useRenderErrorReport({ uuid, project, component, headlessComponent, onError }: AttachOptions) {
  const { reports } = useContext(MoneyManagementWispContext)
  const analytics = useAnalytics()
  const metrics = useMetrics()
  return (error: unknown, info: ErrorInfo): void => {
    const { componentStack } = info
    reports?.error(error, {
      project,
      tags: { attachUuid: uuid },
      extras: { uuid, component, headlessComponent, ...(componentStack && { componentStack }) },
    })
    const place = { uuid, project, component }
    analytics.action(coreAnalyticsEvents.attach_error_boundary.events.error, { ...place, headlessComponent })
    metrics.increment(coreMetricsEvents.attach_error_boundary.events.error, place)
    onError?.(error, info)
  }
}
