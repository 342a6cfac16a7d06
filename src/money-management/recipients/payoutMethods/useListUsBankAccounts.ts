/*
 * Loads the payout methods of a token's account, then reads each American bank account among them
 * with a request of its own. The results live in one state that also records the token and list
 * they belong to. A render that finds either one changed adjusts that state first, and the effect
 * then starts the reads and stores them together once they have all settled.
 */
import { type ApolloError, toApolloError } from '@wisp/data/errors'
import { useEffect, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { useStable } from '@/utils/useStable'
import useListOutboundDestinationsBanksQuery from '../documents/useListOutboundDestinationsBanksQuery'
import type { ListOutboundDestinationsBanksQuery } from '../documents/useListOutboundDestinationsBanksQuery.generated'
import useRetrieveUsBankAccountLazyQuery from '../documents/useRetrieveUsBankAccountLazyQuery'
import type { RetrieveUsBankAccountLazyQuery } from '../documents/useRetrieveUsBankAccountLazyQuery.generated'

export type UsBankAccount = NonNullable<RetrieveUsBankAccountLazyQuery['v2RetrieveUsBankAccount']>

type Details = {
  /** What they belong to: the token, and the list once it has loaded. */
  token: MaybeToken
  list: ListOutboundDestinationsBanksQuery | undefined
  data: readonly UsBankAccount[]
  errors: readonly ApolloError[]
  /**
   * Covers the detail requests only; the loading of the list is added in the returned value.
   */
  loading: boolean
}

const component = 'useListUsBankAccounts'
const none = { data: [], errors: [], loading: false }

/**
 * The American bank accounts among the payout methods of the token's account, with their routing numbers, which the
 * list of payout methods lacks.
 */
export function useListUsBankAccounts(options: { token?: MaybeToken }) {
  // Callers may make a new token at each render. Without a steady one, the comparison below would
  // reset the state each time.
  const token = useStable(options.token)
  const query = useListOutboundDestinationsBanksQuery(
    token ? { token, component } : { skip: true, component },
  )
  const [retrieveAccount] = useRetrieveUsBankAccountLazyQuery({ component })

  // Undefined during a reload too, so the details are read again even if the same list comes back.
  const list = query.loading || query.error ? undefined : query.data
  const [details, setDetails] = useState<Details>({ ...none, token, list: undefined })
  // Set while rendering, so React renders again before anything shows and no account appears under
  // another token. Each branch stores what it compared, which ends the repetition.
  if (details.token !== token) {
    setDetails({ ...none, token, list: undefined })
  } else if (details.list !== list) {
    // While the list reloads, and when that fails, the earlier details stay.
    setDetails(list ? { ...none, token, list, loading: true } : { ...details, list, loading: false })
  }

  useEffect(() => {
    if (!token || !list) return undefined
    // Belongs to one run of the effect. The cleanup clears it, so late answers for an earlier
    // token or list are dropped.
    let isWanted = true
    const ids = (list.v2ListPayoutMethods?.data ?? [])
      .filter(({ bankAccount }) => bankAccount?.country === 'US')
      .map(({ id }) => id)
    // Turns a rejection into a result, as one rejection would otherwise make `Promise.all` lose
    // the other accounts.
    const retrieve = (id: string) =>
      retrieveAccount({ token, variables: { id } }).catch((error: unknown) => ({
        data: undefined,
        error: toApolloError(error),
      }))
    // Without ids this resolves at once, with no accounts, and so still ends the loading.
    void Promise.all(ids.map(retrieve)).then((results) => {
      if (!isWanted) return
      const accounts = results.flatMap(({ data }) => data?.v2RetrieveUsBankAccount ?? [])
      setDetails({
        token,
        list,
        // Two payout methods may stand for the same account.
        data: [...new Map(accounts.map((account) => [account.id, account])).values()],
        errors: results.flatMap(({ error }) => error ?? []),
        loading: false,
      })
    })
    return () => {
      isWanted = false
    }
  }, [token, list, retrieveAccount])

  return {
    data: details.data,
    errors: query.error ? [query.error, ...details.errors] : details.errors,
    loading: query.loading || details.loading,
    refetch: query.refetch,
  }
}
