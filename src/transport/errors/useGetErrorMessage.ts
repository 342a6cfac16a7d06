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

/** A function that finds the words for any error, or none when another screen speaks for it. */
export function useGetErrorMessage(): (error: unknown) => string | undefined {
  const intl = useIntl()
  // Callers list it among the dependencies of effects: it changes with the locale only.
  return useCallback(
    (error: unknown) => getErrorText(error, () => intl.formatMessage(networkErrorText)),
    [intl],
  )
}

function getErrorText(error: unknown, getNetworkErrorText: () => string): string | undefined {
  // The update screen, or the prompt to sign in again, says what there is to say.
  if (getIncompatibleAppVersionSource(error) || isReauthAbortError(error)) return undefined
  if (getFirstGraphQLError(error)?.code === NETWORK_ERROR_CODE) return getNetworkErrorText()
  const details = extractApiErrorDetails(error)
  if ((details?.code ?? details?.messageCode) === 'reauthentication_required') return undefined
  if (details?.message) return details.message
  if (isApolloStoreResetInFlightError(error)) return undefined
  // Without a usable answer there are only words for developers: the platform's, or those of the HTTP client.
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
