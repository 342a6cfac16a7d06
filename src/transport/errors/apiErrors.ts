/*
 * Reads codes and messages out of the shapes a failure can take: an ApolloError, a bare list of
 * GraphQL errors or, for the code, a plain object. The readers share one path, which takes the
 * first GraphQL error and then the record under its extensions.error. Types are checked before
 * going deeper, so malformed input ends in undefined.
 */
import { ApolloError } from '@wisp/data'
import { isPlainRecord } from '../http/json'
import { classifyExpectedTransportFailure } from '../http/transportFailures'

export type ApiErrorDetails = { code?: string; messageCode?: string; message?: string }

export const NETWORK_ERROR_CODE = 'network_error'

type Fields = Record<string, unknown>

/** The API's details for the first error of a failed operation, or of a list of GraphQL errors. */
export function extractApiErrorDetails(error: unknown): ApiErrorDetails | undefined {
  const details = getApiError(getFirstGraphQLError(error))
  if (!details) return undefined
  const { code, message_code: messageCode, message } = details
  return { code: asText(code), messageCode: asText(messageCode), message: asText(message) }
}

const asText = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** The API's own text, or else the GraphQL error's. */
export function extractApiErrorMessage(error: unknown): string | undefined {
  const first = getFirstGraphQLError(error)
  return (
    getDisplayableApiErrorMessage(getApiError(first)?.message) ??
    getDisplayableApiErrorMessage(first?.message)
  )
}

export function getDisplayableApiErrorMessage(text: unknown): string | undefined {
  // Whitespace alone gives undefined, which lets a caller fall back with ??. Other text is
  // returned untrimmed.
  return typeof text === 'string' && text.trim() ? text : undefined
}

export function extractErrorCode(error: unknown): string | undefined {
  // A lost connection leaves no GraphQL error that could carry the code.
  if (error instanceof ApolloError && classifyExpectedTransportFailure(error.networkError)) {
    return NETWORK_ERROR_CODE
  }
  // A failed operation's code must come from its first GraphQL error, so a code on the ApolloError
  // or the array itself is passed over.
  const isFailedOperation = error instanceof ApolloError || Array.isArray(error)
  if (!isFailedOperation && isPlainRecord(error) && typeof error.code === 'string') return error.code
  const first = getFirstGraphQLError(error)
  // A string code on the error itself wins; a value of another type there falls through to the
  // API's code.
  const code = typeof first?.code === 'string' ? first.code : getApiError(first)?.code
  return typeof code === 'string' ? code : undefined
}

export const isNetworkError = (error: unknown) => extractErrorCode(error) === NETWORK_ERROR_CODE

export function getFirstGraphQLError(error: unknown): Fields | undefined {
  const errors: unknown = error instanceof ApolloError ? error.graphQLErrors : error
  // Later errors are not tried: if the first entry is no record, the result is undefined even when
  // the second has a code.
  const first: unknown = Array.isArray(errors) ? errors[0] : undefined
  return isPlainRecord(first) ? first : undefined
}

function getApiError(error: Fields | undefined): Fields | undefined {
  const { extensions } = error ?? {}
  return isPlainRecord(extensions) && isPlainRecord(extensions.error) ? extensions.error : undefined
}
