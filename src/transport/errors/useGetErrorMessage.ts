import { ApolloError, type GraphQlErrorRecord } from '@wisp/data'
import { NO_ANSWER } from '@wisp/data/errors'
import { message, useIntl } from '@wisp/intl'
import { useCallback } from 'react'
import { getIncompatibleAppVersionSource } from '../http/incompatibleAppVersion'
import { classifyExpectedTransportFailure, isReauthAbortError } from '../http/transportFailures'
import { extractApiErrorDetails, getFirstGraphQLError, NETWORK_ERROR_CODE } from './apiErrors'
import { getErrorStatus, getHttpStatus } from './graphQLErrorKinds'
import { isApolloStoreResetInFlightError } from './storeResets'

const messages = {
  network: message({
    id: 'tillbook_app.errors.network_error',
    defaultMessage: 'A network error occurred. Please check your internet connection and try again.',
  }),
  generic: message({
    id: 'tillbook_app.errors.generic_error',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  noAnswer: message({
    id: 'tillbook_app.errors.no_answer',
    defaultMessage: 'The server did not say whether this worked.',
  }),
}

/** Returns a function that gives the user-facing text for an error, or undefined if none should be shown. */
export function useGetErrorMessage(): (error: unknown) => string | undefined {
  const intl = useIntl()
  // Callers use it as an effect dependency, so it changes only with the locale.
  return useCallback(
    (error: unknown) => getErrorText(error, (name) => intl.formatMessage(messages[name])),
    [intl],
  )
}

function getErrorText(error: unknown, getText: (name: keyof typeof messages) => string): string | undefined {
  // The update screen or the reauthentication prompt already explains these.
  if (getIncompatibleAppVersionSource(error) || isReauthAbortError(error)) return undefined
  const first = getFirstGraphQLError(error)
  if (first?.code === NETWORK_ERROR_CODE) return getText('network')
  const details = extractApiErrorDetails(error)
  if ((details?.code ?? details?.messageCode) === 'reauthentication_required') return undefined
  if (details?.message) return details.message
  if (isApolloStoreResetInFlightError(error)) return undefined
  // Without a usable response, the only messages are technical ones from the platform or the HTTP client.
  const networkError = error instanceof ApolloError ? error.networkError : null
  const status = first ? getErrorStatus(first as GraphQlErrorRecord) : getHttpStatus(networkError)
  // A server has answered, so the connection works.
  if (status && status >= 400) return getText('generic')
  if (networkError) return getText('network')
  if (error instanceof Error) return describeThrown(error, getText)
  return typeof error === 'object' && error !== null ? toJson(error) : String(error)
}

/** A runtime error or a failed schema describes the code or the data, in words that only a developer understands. */
function describeThrown(error: Error, getText: (name: keyof typeof messages) => string): string {
  if (classifyExpectedTransportFailure(error)) return getText('network')
  if (error.message === NO_ANSWER) return getText('noAnswer')
  return /^(Type|Range|Syntax|Reference|Validation|Zod)Error$/.test(error.name)
    ? getText('generic')
    : error.message
}

function toJson(record: object): string {
  try {
    return JSON.stringify(record)
  } catch {
    return ''
  }
}
