/*
 * Surrounds a prefetch hook with two nested error boundaries. The inner one catches what the hook
 * throws while rendering and warns the feature's project; the outer one catches what the wrapper
 * throws and reports it as an error. Both end by removing the hook, so its batch can settle either
 * way.
 */
import { Fragment, memo } from 'react'
import { ErrorBoundary } from '@/observability/ErrorBoundary'
import { useReports } from '@/observability/useReports'
import { HookExecutor, type HookExecutorProps } from './HookExecutor'
import { PrefetchCachePruningSignalContext } from './prefetchContexts'
import { PrefetchErrorView, reportElsewhere } from './PrefetchErrorView'
import { ProductErrorBoundary } from './ProductErrorBoundary'

/** Mounts one prefetch hook. Errors from outside the hook itself are reported to the platform, not the feature. */
export const HookExecutorWithPlatformErrorBoundary = memo(function HookExecutorWithPlatformErrorBoundary(
  props: HookExecutorProps,
) {
  const { hookId, queryDescriptor, removeHook } = props
  // Without a wrapper, a Fragment adds nothing around the hook.
  const { fnName: prefetchHookName, pruningSignal, wrapper: Wrapper = Fragment } = queryDescriptor
  const reports = useReports()
  const remove = (error: unknown) => removeHook(hookId, error)
  return (
    <ErrorBoundary
      uuid="P8X2QD00"
      component="PrefetchInjector"
      errorView={PrefetchErrorView}
      reportError={reportElsewhere}
      onError={(error, info) => {
        reports.error(error, { extras: { prefetchHookName, ...info }, project: 'wisp_core' })
        // A crashed tree never reaches the executor's effect, so without this call the batch's
        // promise would stay pending.
        remove(error)
      }}
    >
      <PrefetchCachePruningSignalContext value={pruningSignal}>
        <Wrapper>
          <ProductErrorBoundary prefetchHookName={prefetchHookName} removeHook={remove}>
            <HookExecutor {...props} />
          </ProductErrorBoundary>
        </Wrapper>
      </PrefetchCachePruningSignalContext>
    </ErrorBoundary>
  )
})
