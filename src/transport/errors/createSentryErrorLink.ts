/*
 * Watches GraphQL operations and sorts their failures into crash reports, breadcrumbs and
 * analytics events. When a result carries errors, those that are not skipped become either a
 * report or a breadcrumb, and then the response as a whole yields at most one analytics event. An
 * operation that throws takes a separate path that goes to analytics tracking alone. The
 * operation's context supplies the expected and muted codes that steer the first path.
 */
import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'
import { addBreadcrumb, captureException, withScope } from '@/platform/errorReporting'
import { getOperationContext, type GraphQlErrorRecord } from '@wisp/data'
import { trackRequestFetchError, trackRequestFetchThrownError } from '../http/trackRequestFetchError'
import { describeInputShape } from './describeInputShape'
import {
  classifyGraphQLError,
  getErrorCode,
  getErrorStatus,
  getHttpStatus,
  isReportable,
  isSkipped,
  resolveGraphQLResponseErrorType,
  selectRepresentativeError,
} from './graphQLErrorKinds'

/** Reports unexpected failures and adds a breadcrumb for the others. Results and errors pass unchanged. */
export function createSentryErrorLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    // The clock starts inside the handler, before forwarding, so each operation has its own start
    // and the duration covers all the links after this one.
    const start = performance.now()
    return forward(operation).pipe(
      tap({
        next: ({ errors }) => {
          if (!errors?.length) return
          const duration = Math.round(performance.now() - start)
          const records = errors as readonly GraphQlErrorRecord[]
          for (const error of records) if (!isSkipped(error)) record(error, operation, duration)
          // The full list is passed on, skipped errors included, because the representative error
          // is picked by a selection that filters them itself.
          countFailures(records, operation)
        },
        error: (error: unknown) => {
          trackRequestFetchThrownError({
            ...requestOf(operation),
            httpStatus: getHttpStatus(error),
            errorCode: getThrownCode(error),
            error,
          })
        },
      }),
    )
  })
}

// The same for both schemas and every route: the operation's name tells them apart.
const requestOf = ({ operationName }: ApolloLink.Operation) =>
  ({ transport: 'graphql', input: '/graphql/multiregion', method: 'POST', operationName }) as const

function record(error: GraphQlErrorRecord, operation: ApolloLink.Operation, duration: number): void {
  const { expectedErrors, mutedErrors } = getOperationContext(operation)
  // An error leaves one trace, not two: a reported one returns here before the breadcrumb is
  // added.
  if (isReportable(error, expectedErrors, mutedErrors)) return report(error, operation, duration)
  const code = getErrorCode(error)
  const type = resolveGraphQLResponseErrorType(error)
  addBreadcrumb({
    category: 'graphql',
    level: 'info',
    message: `GraphQL ${code ?? type} on operation '${operation.operationName}'`,
    data: {
      operation_name: operation.operationName,
      error_code: code,
      error_type: type,
      error_path: error.path?.join('.'),
      network_duration: duration,
      classification: classifyGraphQLError(code, expectedErrors, mutedErrors),
    },
  })
}

function report(error: GraphQlErrorRecord, operation: ApolloLink.Operation, duration: number): void {
  const { operationName = '', variables } = operation
  const { actionId, traceId, unstable_requestId: requestId, error: apiError } = error.extensions ?? {}
  const code = getErrorCode(error)
  // The capture has to happen inside this callback, since the tags, fingerprint and extras belong
  // to the scope it receives.
  withScope((scope) => {
    scope.setTags({ operation_name: operationName, error_type: 'graphql_error' })
    // Groups reports by operation and code, whatever the path or message: code 'one' in operation
    // Q gives graphql, Q, one. Errors without a code share the group 'unknown' for their
    // operation.
    scope.setFingerprint(['graphql', operationName, code ?? 'unknown'])
    // The three ids at the end are spread in only when present, so a missing one adds no key.
    scope.setExtras({
      error_code: code,
      error_source: apiError?.source,
      error_path: error.path?.join('.'),
      // Only the shape: the values are user input.
      operation_variables_input_shape: describeInputShape(variables['input']),
      operation_tag: getOperationContext(operation).queryTag ?? '<unknown>',
      network_duration: duration,
      network_status: apiError?.status,
      ...(actionId && { action_id: actionId }),
      ...(traceId && { trace_id: traceId }),
      ...(requestId && { request_id: requestId }),
    })
    // The error's text holds just the code and the operation name; the server's own message is
    // left out of it.
    captureException(new Error(`GraphQL error '${code ?? 'unknown'}' on operation '${operationName}'`))
  })
}

function countFailures(errors: readonly GraphQlErrorRecord[], operation: ApolloLink.Operation): void {
  const { expectedErrors, mutedErrors } = getOperationContext(operation)
  const selected = selectRepresentativeError(errors, expectedErrors, mutedErrors)
  // Stops both when all errors were skipped, which leaves nothing selected, and when none is
  // reportable. With the errors 'one', 'resource_missing' and one without a code, the event
  // describes 'one' and has a count of 2.
  if (!selected?.unexpectedCount) return
  const { error, unexpectedCount } = selected
  trackRequestFetchError({
    ...requestOf(operation),
    httpStatus: getErrorStatus(error),
    errorCode: getErrorCode(error),
    errorMessage: error.message,
    errorType: resolveGraphQLResponseErrorType(error),
    errorCount: unexpectedCount,
  })
}

function getThrownCode(error: unknown): string | undefined {
  if (typeof error !== 'object' || error === null) return undefined
  const { code, name } = error as Record<string, unknown>
  // Takes the first string, so a numeric code gives way to the name: code 20 with name
  // 'AbortError' yields 'AbortError'.
  return [code, name].find((value) => typeof value === 'string')
}
