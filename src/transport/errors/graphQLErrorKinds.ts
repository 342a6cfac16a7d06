import type { GraphQlErrorRecord } from '@wisp/data'
import { resolveRequestFetchErrorType, type RequestErrorType } from '../http/buildRequestFetchErrorMetadata'
import { classifyExpectedTransportFailure, isUserCausedError } from '../http/transportFailures'

/** The HTTP status behind an error, in any of the error shapes that the client and its links use. */
export function getHttpStatus(error: unknown): number | undefined {
  if (typeof error !== 'object' || error === null) return undefined
  const { statusCode, status, response } = error as Record<string, unknown>
  const found = [statusCode, status].find((value) => typeof value === 'number')
  if (typeof found !== 'number') return response ? getHttpStatus(response) : undefined
  // The data library uses -1 when there was no response.
  return found > 0 ? found : undefined
}

export type GraphQLErrorClassification = 'expected' | 'muted' | 'unexpected'

type Codes = readonly (string | number)[] | undefined

export function getErrorCode({ extensions }: GraphQlErrorRecord): string | undefined {
  const code = extensions?.error?.code ?? extensions?.error?.error_type
  return typeof code === 'string' ? code : undefined
}

/** A missing resource is a normal result, not a failure to report. */
export const isSkipped = (error: GraphQlErrorRecord) => getErrorCode(error) === 'resource_missing'

/** Each operation lists the error codes that it expects or mutes. */
export function classifyGraphQLError(
  code: string | undefined,
  expectedErrors: Codes,
  mutedErrors: Codes,
): GraphQLErrorClassification {
  if (!code) return 'unexpected'
  if (expectedErrors?.includes(code)) return 'expected'
  return mutedErrors?.includes(code) ? 'muted' : 'unexpected'
}

export function resolveGraphQLResponseErrorType(error: GraphQlErrorRecord): RequestErrorType {
  const errorCode = getErrorCode(error)
  if (errorCode === 'network_error') return 'network_error'
  const type = resolveRequestFetchErrorType({ errorCode, httpStatus: getErrorStatus(error) })
  return ['rate_limited', 'server_error', 'unauthorized'].includes(type) ? type : 'graphql_response_error'
}

export function getErrorStatus({ extensions }: GraphQlErrorRecord): number | undefined {
  const status = extensions?.error?.status
  return typeof status === 'number' ? status : undefined
}

/** Whether an error should be reported: it is unexpected, and caused by neither the user nor the network. */
export function isReportable(error: GraphQlErrorRecord, expectedErrors: Codes, mutedErrors: Codes): boolean {
  const code = getErrorCode(error)
  if (classifyGraphQLError(code, expectedErrors, mutedErrors) !== 'unexpected') return false
  if (code === 'incompatible_app_version' || isUserCausedError(error.extensions)) return false
  const type = resolveGraphQLResponseErrorType(error)
  if (type === 'unauthorized' || type === 'rate_limited') return false
  return type !== 'network_error' || !classifyExpectedTransportFailure(error.message)
}

/** Picks the error that represents a response in analytics, and counts the reportable ones. */
export function selectRepresentativeError(
  errors: readonly GraphQlErrorRecord[],
  expectedErrors: Codes,
  mutedErrors: Codes,
): { error: GraphQlErrorRecord; unexpectedCount: number } | undefined {
  const counted = errors.filter((error) => !isSkipped(error))
  const reportable = counted.filter((error) => isReportable(error, expectedErrors, mutedErrors))
  const error = reportable[0] ?? counted[0]
  return error && { error, unexpectedCount: reportable.length }
}
