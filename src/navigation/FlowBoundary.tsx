import type { ReactNode } from 'react'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { FlowFailure } from './FlowFailure'

/** What opens over the tabs crashes alone, and can be closed. */
export function FlowBoundary({ children }: { children?: ReactNode }) {
  return (
    <AppErrorBoundary uuid="7F2K9M00" fallback={<FlowFailure />}>
      {children}
    </AppErrorBoundary>
  )
}
