import { useCallback } from 'react'
import { withoutNulls } from '@/utils/withoutNulls'
import { OtherAccountsPageSchema, otherAccountsPageSize } from '../records/fetchMobileOtherAccounts'
import useTillbookMobileOtherAccountsLazyQuery from '../records/operations/useTillbookMobileOtherAccountsLazyQuery'
import type { OtherAccount } from '../records/parseSessionInfo'

export type FetchOtherAccounts = (
  accountId?: string | null,
) => Promise<{ accounts: OtherAccount[]; isComplete: boolean }>

/** Fetches all of the user's other accounts, page by page. A page without data ends it with a partial list. */
export function useFetchMobileOtherAccounts(): FetchOtherAccounts {
  const [run] = useTillbookMobileOtherAccountsLazyQuery({
    fetchPolicy: 'network-only',
    component: 'useFetchMobileOtherAccounts',
  })
  return useCallback(
    async (accountId) => {
      const accounts: OtherAccount[] = []
      let after: string | undefined
      for (;;) {
        const input = { first: otherAccountsPageSize, after }
        const { data } = await run({ variables: { input, ...(accountId && { v1Context: { accountId } }) } })
        const answer = data?.ajaxTillbookMobileOtherAccounts
        if (!answer) return { accounts, isComplete: false }
        const nodes = Array.isArray(answer.nodes) ? withoutNulls<unknown>(answer.nodes) : (answer.nodes ?? [])
        const page = OtherAccountsPageSchema.parse({
          nodes,
          page_info: answer.pageInfo,
        })
        accounts.push(...page.nodes)
        const next = page.page_info?.has_next_page ? page.page_info.end_cursor : null
        if (!next) return { accounts, isComplete: true }
        after = next
      }
    },
    [run],
  )
}
