/*
 * Loads the list of accounts and, if the requested one is not in it, reads that one by id and adds
 * it at the end. The second query depends on the first: it is skipped until a list has arrived.
 * Both outcomes are then folded into one result, in which loading comes before failure and failure
 * before data.
 */
import type { V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType as AccountKind } from '@contracts/v2.generated'
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import { extractErrorCode } from '@/transport/errors/apiErrors'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import { type FinancialAccountDetails, toFinancialAccountDetails } from './toFinancialAccountDetails'
import useListFinancialAccountsWithBalanceQuery from './useListFinancialAccountsWithBalanceQuery'
import useRetrieveFinancialAccountWithBalanceQuery from './useRetrieveFinancialAccountWithBalanceQuery'

type Result = { isLoading: boolean; error: Error | null; financialAccounts: FinancialAccountDetails[] | null }

export type FinancialAccountDetailsHeadlessProps = {
  token: CapabilityToken | null | undefined
  /** Read by its id if the list, which is limited, ends before it. */
  financialAccountId?: string
  v2Context?: Record<string, never>
  children: (result: { financialAccountDetails: Result }) => ReactNode
}

const kinds: AccountKind[] = [
  'storage',
  'payments',
  'accrued_fees',
  'multiprocessor_settlement',
  'credit',
  'savings',
]
const component = 'FinancialAccountDetailsHeadless'

/** Provides the business's accounts for the detail screens. `financialAccounts` is null while loading or refetching. */
export function FinancialAccountDetailsHeadless({
  token,
  financialAccountId,
  v2Context = {},
  children,
}: FinancialAccountDetailsHeadlessProps) {
  const isFiltered = useFlag('mmc_enable_financial_account_types_filter')
  const listToken = checkPermissions(token, { Query_v2ListFinancialAccounts: true })
  // With the flag off, `types` is left out of the variables altogether. Without permission the
  // query is skipped, and the result is an empty list, not an error.
  const { data, loading, error } = useListFinancialAccountsWithBalanceQuery(
    listToken
      ? { token: listToken, variables: { v2Context, ...(isFiltered && { types: kinds }) }, component }
      : { skip: true },
  )
  const listed = data?.v2ListFinancialAccounts?.data
  // Undefined while there is no list, which keeps the second query from starting early. An empty
  // list makes `every` true, so the account is then read by id.
  const isUnlisted = Boolean(financialAccountId) && listed?.every(({ id }) => id !== financialAccountId)
  const accountToken = checkPermissions(token, { Query_v2RetrieveFinancialAccount: true })
  const unlisted = useRetrieveFinancialAccountWithBalanceQuery(
    isUnlisted && financialAccountId && accountToken
      ? { token: accountToken, variables: { id: financialAccountId }, component }
      : { skip: true },
  )
  return children({ financialAccountDetails: toResult() })

  function toResult(): Result {
    if (loading || unlisted.loading) return { isLoading: true, error: null, financialAccounts: null }
    // An id that the server does not know is no failure: the listed accounts are still shown, just
    // without that one. Other errors of the second query discard the list as well.
    const isUnknown = extractErrorCode(unlisted.error) === 'resource_missing'
    const failure = error ?? (isUnknown ? undefined : unlisted.error)
    if (failure) return { isLoading: false, error: failure, financialAccounts: null }
    // Drops the missing entry when nothing was read by id, or when the answer was null.
    const accounts = [...(listed ?? []), unlisted.data?.v2RetrieveFinancialAccount].filter(
      (one) => one != null,
    )
    return { isLoading: false, error: null, financialAccounts: accounts.map(toFinancialAccountDetails) }
  }
}
