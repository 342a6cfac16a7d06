/*
 * Supplies the function that loads one account from the network, past the cache. It either
 * resolves with account data or throws, so callers need no check for an empty answer.
 */
import { useCallback } from 'react'
import useTillbookAccountLazyQuery from '../records/operations/useTillbookAccountLazyQuery'
import type { TillbookAccountLazyQuery } from '../records/operations/useTillbookAccountLazyQuery.generated'

export type AccountAnswer = NonNullable<TillbookAccountLazyQuery['ajaxTillbookAccount']>
export type FetchTillbookAccount = (accountId?: string | null) => Promise<AccountAnswer>

const input = { no_flags: true, no_other_accounts: true }

export function useFetchTillbookAccount(): FetchTillbookAccount {
  const [run] = useTillbookAccountLazyQuery({
    fetchPolicy: 'network-only',
    component: 'useFetchTillbookAccount',
  })
  return useCallback(
    async (accountId) => {
      // The lazy query resolves even when the request failed, with the failure in `error`, hence
      // the rethrow. Without an `accountId` the context is left out altogether.
      const { data, error } = await run({
        variables: { input, ...(accountId && { v1Context: { accountId } }) },
      })
      if (error) throw error
      // A TypeError, because users are shown the messages of other errors.
      if (!data?.ajaxTillbookAccount) throw new TypeError('No account data returned')
      return data.ajaxTillbookAccount
    },
    [run],
  )
}
