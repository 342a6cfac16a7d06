import { ApolloError } from '@wisp/data'
import { message, useIntl } from '@wisp/intl'
import { useCallback } from 'react'
import { getIncompatibleAppVersionSource } from '../http/incompatibleAppVersion'
import { isReauthAbortError } from '../http/transportFailures'
import { extractApiErrorDetails, getFirstGraphQLError, NETWORK_ERROR_CODE } from './apiErrors'
import { isApolloStoreResetInFlightError } from './storeResets'

const networkErrorText = message({
  id: 'tillbook_app.errors.network_error',
  defaultMessage: 'A network error occurred. Please check your internet connection and try again.',
})

/** Returns a function that gives the user-facing text for an error, or undefined if none should be shown. */
export function useGetErrorMessage(): (error: unknown) => string | undefined {
  const intl = useIntl()
  // Callers use it as an effect dependency, so it changes only with the locale.
  return useCallback(
    (error: unknown) => getErrorText(error, () => intl.formatMessage(networkErrorText)),
    [intl],
  )
}

function getErrorText(error: unknown, getNetworkErrorText: () => string): string | undefined {
  // The update screen or the reauthentication prompt already explains these.
  if (getIncompatibleAppVersionSource(error) || isReauthAbortError(error)) return undefined
  if (getFirstGraphQLError(error)?.code === NETWORK_ERROR_CODE) return getNetworkErrorText()
  const details = extractApiErrorDetails(error)
  if ((details?.code ?? details?.messageCode) === 'reauthentication_required') return undefined
  if (details?.message) return details.message
  if (isApolloStoreResetInFlightError(error)) return undefined
  // Without a usable response, the only messages are technical ones from the platform or the HTTP client.
  if (error instanceof ApolloError && error.networkError) return getNetworkErrorText()
  if (error instanceof Error) return error.message
  return typeof error === 'object' && error !== null ? toJson(error) : String(error)
}

function toJson(record: object): string {
  try {
    return JSON.stringify(record)
  } catch {
    return ''
  }
}
