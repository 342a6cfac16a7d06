/*
 * Asks the server to make another account the session's current one, and turns both a failed
 * request and an answer without ok into one error type that carries the code and the GraphQL
 * errors. Resolving therefore means that the server has switched.
 */
import type { ApolloError } from '@wisp/data'
import { useCallback } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { extractErrorCode } from '@/transport/errors/apiErrors'
import { useSwitchMerchantAction } from '../records/operations/sessionActions'

/** Empty, because the call is scoped to the session rather than to the current account. */
const v1Context = { accountId: '', id: '', liveMode: '' as never }

export class SwitchAccountError extends Error {
  readonly code: string | undefined
  readonly graphQLErrors: readonly unknown[]

  constructor(error: ApolloError | undefined) {
    super('Failed to switch account')
    this.code = extractErrorCode(error)
    this.graphQLErrors = error?.graphQLErrors ?? []
  }
}

export function useSwitchMerchant() {
  const mutate = useSwitchMerchantAction()
  return useCallback(
    async (merchant: string) => {
      const { data, error } = await mutate({ variables: { input: { merchant }, v1Context } })
      const answer = data?.ajaxSessionsMerchant
      if (!error && answer?.ok) return answer
      AppLogger.debug('Failed to switch account', { errors: error?.graphQLErrors, data })
      // Here error is undefined when the server answered without ok; graphQLErrors then becomes an
      // empty array.
      throw new SwitchAccountError(error)
    },
    [mutate],
  )
}
