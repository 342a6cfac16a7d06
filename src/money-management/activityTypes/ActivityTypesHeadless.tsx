/*
 * Works out which kinds of activity a business has and passes the answer to a render function,
 * drawing nothing itself. Three fragments, read with the same token, supply flows, payouts and
 * account types, and two feature flags are combined with them. Missing data counts as none, so a
 * refused request turns its own answers false and leaves the others alone.
 */
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import useActivityTypesBalanceSummaryComposableFragment from './useActivityTypesBalanceSummaryComposableFragment'
import useActivityTypesFlowsComposableFragment from './useActivityTypesFlowsComposableFragment'
import useActivityTypesPayoutsListComposableFragment from './useActivityTypesPayoutsListComposableFragment'

export type ActivityTypesResult = {
  token: CapabilityToken
  hasPayouts: boolean
  hasFinancialAccountActivity: boolean
  hasActivity: boolean
  hasTransactionsSearchList: boolean
  /**
   * Needs both flags and at least one account of type 'payments'.
   */
  hasVLFATransactionsList: boolean
}

export type ActivityTypesHeadlessProps = {
  /** An account token with Query_v2SearchFlows, Query_v1Payouts and Query_v1MoneyManagementBalanceSummary. */
  token: CapabilityToken
  children: (result: ActivityTypesResult) => ReactNode
}

/** Which lists of past activity a business has. */
export function ActivityTypesHeadless({ token, children }: ActivityTypesHeadlessProps) {
  const flows = useActivityTypesFlowsComposableFragment({ token })
  const payouts = useActivityTypesPayoutsListComposableFragment({ token })
  const summary = useActivityTypesBalanceSummaryComposableFragment({ token })
  const isVellastPreview = useFlag('vellast_fa_enable_private_preview')
  const hasTransactionsSearchList = useFlag('enable_money_management_transactions_search_list_view')

  // An empty list and absent data both give false, since length is then 0 or undefined.
  const hasFinancialAccountActivity = Boolean(flows.data?.v2SearchFlows?.data.length)
  const hasPayouts = Boolean(payouts.data?.v1Payouts?.data.length)
  // Without a summary this is empty, so hasVLFATransactionsList stays false even with both flags
  // on.
  const accounts = summary.data?.v1MoneyManagementBalanceSummary?.data?.financialAccounts ?? []
  return children({
    token,
    hasPayouts,
    hasFinancialAccountActivity,
    hasActivity: hasPayouts || hasFinancialAccountActivity,
    hasTransactionsSearchList,
    hasVLFATransactionsList:
      isVellastPreview && hasTransactionsSearchList && accounts.some(({ type }) => type === 'payments'),
  })
}
