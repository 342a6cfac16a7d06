import { memo, type ReactNode } from 'react'
import { ErrorBoundary } from '@/observability/ErrorBoundary'
import { useProject } from '@/observability/ObservabilityApiContext'
import { useReports } from '@/observability/useReports'
import { PrefetchErrorView, reportElsewhere } from './PrefetchErrorView'

type ProductErrorBoundaryProps = {
  prefetchHookName: string
  removeHook: (error: unknown) => void
  children?: ReactNode
}

/** Reports an error thrown by a feature's hook as a warning only: its screen will hit the same error and show it. */
export const ProductErrorBoundary = memo(function ProductErrorBoundary({
  prefetchHookName,
  removeHook,
  children,
}: ProductErrorBoundaryProps) {
  const { warning } = useReports()
  const project = useProject()
  return (
    <ErrorBoundary
      uuid="P8X2QE00"
      component="PrefetchHook"
      errorView={PrefetchErrorView}
      reportError={reportElsewhere}
      onError={(error, info) => {
        warning(error, { extras: { prefetchHookName, ...info }, project })
        removeHook(error)
      }}
    >
      {children}
    </ErrorBoundary>
  )
})
