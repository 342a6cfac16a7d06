import type { ReportsFns } from '@/observability/sinks'
import type { OperationContext } from '../operationContext'

/** Operations that may still refetch while skipped. Add none: a skipped query lacks what it needs to run. */
export const ALLOWLISTED_SKIPPED_REFETCH_OPERATIONS: readonly string[] = []

type Caller = { hook: 'useQuery' | 'useLazyQuery'; operationName: string; context: OperationContext }

/** Reports a refetch of a skipped query, and says whether it may go on. */
export function mayRefetchSkipped({ hook, operationName, context }: Caller, reports: ReportsFns): boolean {
  const { service, component, queryProject } = context
  const extras = { operationName, service, component, queryProject }
  const message = `Refetch called when skip is true in ${hook}`
  if (!ALLOWLISTED_SKIPPED_REFETCH_OPERATIONS.includes(operationName)) {
    reports.error(message, { extras })
    return false
  }
  reports.warning(`${message}. Refetch only what is not skipped.`, { extras })
  return true
}
