/*
 * Completes the errors of one route's response and turns HTTP rejections into ordinary results.
 * Errors inside a result get default IDs, the request ID and the HTTP status, and missing IDs are
 * reported. A failed request goes through `recover`, which either emits an error result or fails
 * the stream again.
 */
import { ApolloLink } from '@apollo/client'
import { type OperationContext, unstable_DataNetworkError } from '@wisp/data'
import type { GraphQLFormattedError } from 'graphql'
import { catchError, map, type Observable, of, throwError } from 'rxjs'
import { createHttpLink, type RouteLinkFactory } from './createHttpLink'
import { isReauthHandled } from './reauthHandled'
import { type V2ErrorExtensions, withHttpStatus } from './V2ErrorExtensions'
import type { RefusedResponse } from './wrapFetchWithErrors'

/** The revamped chain's HTTP link. A rejected request becomes an error of its route; other routes keep their data. */
export const createHandle4xxErrorsLink: RouteLinkFactory = (basePath, fetch, route) =>
  ApolloLink.from([handle4xxErrors, createHttpLink(basePath, fetch, route)])

type ContextWithAnswer = OperationContext & { response?: RefusedResponse }

/**
 * One instance serves all routes. It keeps no state of its own and reads what it needs from the
 * operation's context.
 */
const handle4xxErrors = new ApolloLink((operation, forward) => {
  // A function, because the HTTP link puts the response on the context only once it has arrived;
  // reading it before forwarding would be too early.
  const context = () => operation.getContext() as ContextWithAnswer
  return forward(operation).pipe(
    map((result) =>
      result.errors
        ? { ...result, errors: result.errors.map((error) => complete(error, context())) }
        : result,
    ),
    catchError((error: unknown) => recover(error, context().response)),
  )
})

const requestIdOf = (response: Response | undefined) => response?.headers.get('Request-Id') ?? null
const handledMark = (response: Response | undefined) =>
  isReauthHandled(response) ? { reauthHandled: true as const } : {}

/**
 * Later spreads win: received IDs replace the null defaults, and a received code replaces the
 * fallback code. An error with its own status 404 in an HTTP 200 response ends up with `status`
 * 200 and `endpointStatus` 404.
 */
function complete(error: GraphQLFormattedError, context: ContextWithAnswer): GraphQLFormattedError {
  const { response } = context
  const received = error.extensions as V2ErrorExtensions | undefined
  const unstable_requestId = requestIdOf(response)
  // Checks the extensions as received. After the defaults are filled in, a missing code would no
  // longer be noticed.
  reportMissingIds(error, received, unstable_requestId, context)
  const extensions: V2ErrorExtensions = {
    actionId: null,
    traceId: null,
    ...received,
    unstable_requestId,
    error: { code: 'could_not_get_error_code', ...withHttpStatus(received?.error, response) },
    ...handledMark(response),
  }
  return { ...error, extensions }
}

function reportMissingIds(
  error: GraphQLFormattedError,
  extensions: V2ErrorExtensions | undefined,
  requestId: string | null,
  { observabilityFns, response }: ContextWithAnswer,
): void {
  const { actionId, traceId } = extensions ?? {}
  const errorCode = extensions?.error?.code
  const ids = {
    'error.extensions.actionId': actionId,
    'error.extensions.traceId': traceId,
    'error.extensions.error.code': errorCode,
    'requestId (from headers)': requestId,
  }
  // Empty strings count as missing too. With only `actionId` and a code present, the warning names
  // the trace ID and the request ID.
  const missing = Object.entries(ids).flatMap(([name, id]) => (id ? [] : [name]))
  if (missing.length === 0) return
  observabilityFns?.errors.warning(
    `data-v2: Error response from server is missing telemetry IDs: ${missing.join(', ')}`,
    {
      project: 'wisp_core',
      extras: { error, actionId, traceId, errorCode, requestId, status: response?.status },
    },
  )
}

/**
 * Emitting a result instead of failing matters to the terminating link, where one failed stream
 * would end the whole operation. A `ServerError` with a status below 400 is not converted and is
 * thrown on unchanged.
 */
function recover(error: unknown, response: RefusedResponse | undefined): Observable<ApolloLink.Result> {
  const { name, message } = (error ?? {}) as { name?: unknown; message?: unknown }
  const isServerError = name === 'ServerError'
  if (isServerError && response && response.status >= 400) {
    const extensions: V2ErrorExtensions = {
      error: { code: response.code ?? 'client_side_error', status: response.status },
      actionId: null,
      traceId: null,
      unstable_requestId: requestIdOf(response),
      ...handledMark(response),
    }
    const text = typeof message === 'string' ? message : 'Unknown server error'
    return of({ data: null, errors: [{ message: text, path: [], locations: [], extensions }] })
  }
  // Without a response, any other error with a text message counts as a network failure. Once a
  // response exists, only `Failed to fetch` does, so a body that could not be parsed keeps its
  // original error.
  const isNetworkFailure =
    !isServerError && typeof message === 'string' && (!response || message.includes('Failed to fetch'))
  return throwError(() => (isNetworkFailure ? new unstable_DataNetworkError(message, -1, null) : error))
}
