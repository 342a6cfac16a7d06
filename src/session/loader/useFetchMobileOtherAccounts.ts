/*
 * Supplies the function that loads the user's other accounts. Each call hands
 * `collectOtherAccounts` a page reader, which runs the query with the cursor it is given, past the
 * cache, and validates the answer before returning it.
 */
import { useCallback } from 'react'
import { withoutNulls } from '@/utils/withoutNulls'
import {
  collectOtherAccounts,
  OtherAccountsPageSchema,
  otherAccountsPageSize,
} from '../records/fetchMobileOtherAccounts'
import useTillbookMobileOtherAccountsLazyQuery from '../records/operations/useTillbookMobileOtherAccountsLazyQuery'

export type FetchOtherAccounts = (accountId?: string | null) => ReturnType<typeof collectOtherAccounts>

/** Through the data client, whose requests wait for a reauthentication and end when an account switch clears it. */
export function useFetchMobileOtherAccounts(): FetchOtherAccounts {
  const [run] = useTillbookMobileOtherAccountsLazyQuery({
    fetchPolicy: 'network-only',
    component: 'useFetchMobileOtherAccounts',
  })
  return useCallback(
    (accountId) =>
      collectOtherAccounts(async (after) => {
        const input = { first: otherAccountsPageSize, after }
        const { data } = await run({ variables: { input, ...(accountId && { v1Context: { accountId } }) } })
        const answer = data?.ajaxTillbookMobileOtherAccounts
        if (!answer) return undefined
        // Null entries are dropped before validation, and absent nodes become an empty page. Any
        // other value that is not an array goes to the schema unchanged, so a malformed page
        // throws there.
        const nodes = Array.isArray(answer.nodes) ? withoutNulls<unknown>(answer.nodes) : (answer.nodes ?? [])
        return OtherAccountsPageSchema.parse({ nodes, page_info: answer.pageInfo })
      }),
    [run],
  )
}
