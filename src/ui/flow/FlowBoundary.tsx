import type { ReactNode } from 'react'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { FlowFailure } from './FlowFailure'

/** Error boundary for a flow over the tabs: a crash affects only that flow, which can still be closed. */
export function FlowBoundary({ children }: { children?: ReactNode }) {
  return (
    <AppErrorBoundary uuid="7F2K9M00" fallback={<FlowFailure />}>
      {children}
    </AppErrorBoundary>
  )
}
