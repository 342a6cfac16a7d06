/*
 * Decides how loudly a screen's failed operation is logged by testing its possible causes in
 * order. An operation aborted for reauthentication, one with GraphQL errors and one with an
 * expected transport failure each end in a warning that names the cause or the reporting owner.
 * What remains is logged as an error.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { GraphQlErrorRecord } from '@wisp/data'
import { isPlainRecord } from '../http/json'
import { classifyExpectedTransportFailure, isReauthAbortError } from '../http/transportFailures'
import { getErrorCode } from './graphQLErrorKinds'

/** Logs a screen's failed operation: as an error if it is unexpected and not yet reported, else as a warning. */
export function reportQueryError(message: string, error: unknown, extras?: Record<string, unknown>): void {
  // This test must come first: an aborted operation may also hold GraphQL errors and would
  // otherwise be logged under the wrong cause.
  if (isReauthAbortError(error)) {
    AppLogger.warn(message, { ...extras, failure_source: 'reauth_abort' })
    return
  }
  const errors = collectGraphQLErrors(error)
  if (errors.length > 0) {
    // Errors without a string code are dropped, so the list can be shorter than the errors, or
    // empty.
    const codes = errors.map(getErrorCode).filter((code) => code !== undefined)
    AppLogger.warn(message, {
      ...extras,
      reporting_owner: 'createSentryErrorLink',
      graphql_error_codes: codes,
    })
    return
  }
  // Falls back to the error itself, so a raw transport failure that no ApolloError wraps is
  // classified too.
  const networkError = isPlainRecord(error) ? error.networkError : undefined
  const failureSource = classifyExpectedTransportFailure(networkError ?? error)
  if (failureSource) AppLogger.warn(message, { ...extras, failure_source: failureSource })
  else AppLogger.error(message, error, ...(extras ? [extras] : []))
}

function collectGraphQLErrors(error: unknown): GraphQlErrorRecord[] {
  const list = isPlainRecord(error) ? error.graphQLErrors : error
  // Entries that are not records are removed. If none is left, the failure goes on to the
  // transport check as if it had no GraphQL errors.
  return Array.isArray(list) ? (list.filter(isPlainRecord) as GraphQlErrorRecord[]) : []
}
