import type { V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType as AccountKind } from '@contracts/v2.generated'
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import { type FinancialAccountDetails, toFinancialAccountDetails } from './toFinancialAccountDetails'
import useListFinancialAccountsWithBalanceQuery from './useListFinancialAccountsWithBalanceQuery'

type Result = { isLoading: boolean; error: Error | null; financialAccounts: FinancialAccountDetails[] | null }

export type FinancialAccountDetailsHeadlessProps = {
  token: CapabilityToken | null | undefined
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
  v2Context = {},
  children,
}: FinancialAccountDetailsHeadlessProps) {
  const isFiltered = useFlag('mmc_enable_financial_account_types_filter')
  const listToken = checkPermissions(token, { Query_v2ListFinancialAccounts: true })
  const { data, loading, error } = useListFinancialAccountsWithBalanceQuery(
    listToken
      ? { token: listToken, variables: { v2Context, ...(isFiltered && { types: kinds }) }, component }
      : { skip: true },
  )
  return children({ financialAccountDetails: toResult() })

  function toResult(): Result {
    if (loading) return { isLoading: true, error: null, financialAccounts: null }
    if (error) return { isLoading: false, error, financialAccounts: null }
    const accounts = data?.v2ListFinancialAccounts?.data ?? []
    return { isLoading: false, error: null, financialAccounts: accounts.map(toFinancialAccountDetails) }
  }
}
