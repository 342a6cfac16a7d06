import type { ApolloLink } from '@apollo/client'
import { OperationTypeNode } from 'graphql'
import { getEnvironment } from '@/observability/getEnvironment'
import { getOperationContext, type OperationContext } from '../operationContext'
import { describeVariables } from './describeOperation'

// Any script in the page can read the performance timeline, so production writes no entries.
const canMeasure = () => getEnvironment() !== 'production' && typeof performance?.measure === 'function'

export function markStart(performanceId: string): void {
  if (canMeasure()) performance.mark(`${performanceId}-start`)
}

type TimelineEntry = { track: string; color: string; tooltipText: string; properties?: [string, unknown][] }

/** Adds a performance timeline entry from a mark or timestamp until now. */
export function measureSince(name: string, start: string | number, entry: TimelineEntry): void {
  if (!canMeasure()) return
  const devtools = { dataType: 'track-entry', trackGroup: '@wisp/data', ...entry }
  try {
    performance.measure(name, { start, detail: { devtools } })
  } catch {
    // A failed measurement must not fail the request.
  }
}

/** Adds the operation to the developer tools' performance timeline. */
export function measureOperation(operation: ApolloLink.Operation, performanceId: string): void {
  if (!canMeasure() || !shouldMarkPerformance(operation.operationName)) return
  const context = getOperationContext(operation)
  const { operationHash } = context
  const [color, tooltipText] = explain(operation.operationType, context)
  measureSince(
    `${operation.operationName}${operationHash ? ` (${operationHash})` : ''}`,
    `${performanceId}-start`,
    {
      track: 'Apollo Links',
      color,
      properties: [
        ['isPrefetchMode', Boolean(context.isPrefetchMode)],
        ['isPrefetchHit', Boolean(context.isPrefetchHit)],
        ['isDeduplicated', Boolean(context.isDeduplicated)],
        ['fetchPolicy', context.fetchPolicy],
        ['variables', describeVariables(operation, '__UNDEFINED__')],
      ],
      tooltipText,
    },
  )
}

/** To measure only some operations, put a JSON array of their names in localStorage under "DEBUG_WISP_DATA". */
export function shouldMarkPerformance(operationName: string | undefined): boolean {
  try {
    const item = typeof localStorage === 'undefined' ? null : localStorage.getItem('DEBUG_WISP_DATA')
    const selected: unknown = item === null ? undefined : JSON.parse(item)
    return Array.isArray(selected) ? selected.includes(operationName) : true
  } catch {
    return false
  }
}

function explain(type: OperationTypeNode, context: OperationContext): [color: string, tooltip: string] {
  if (type === OperationTypeNode.MUTATION) return ['primary-light', 'Mutation hits the network']
  if (context.isPrefetchMode && !context.isDeduplicated)
    return ['secondary-light', 'Issuing a network request for a prefetched query']
  if (context.isDeduplicated)
    return ['primary-light', 'Not issuing a network request as there was already a request in flight']
  if (context.isPrefetchHit) return ['tertiary', 'Retrieving result from prefetch cache (no network request)']
  return ['error', 'This query was not prefetched. Consider adding it to prefetch config.']
}
