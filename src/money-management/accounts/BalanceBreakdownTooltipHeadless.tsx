/*
 * Joins two lookups of one financial account and hands the outcome to a render function. The list
 * query supplies the funds, which are totalled for one currency, and the nested label component
 * supplies the name. Each lookup has its own narrowed token, so one can be skipped while the other
 * still runs. Loading and errors are not passed on: a value that has not arrived is undefined.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { FinancialAccountBalanceLabelHeadless } from './FinancialAccountBalanceLabelHeadless'
import { type BalanceBreakdown, sumFundsByType } from './sumFundsByType'
import useV2BalanceBreakdownQuery from './useV2BalanceBreakdownQuery'

export type BalanceBreakdownTooltipHeadlessProps = {
  token: CapabilityToken | null | undefined
  financialAccountId: string
  currency: string
  v2Context?: Record<string, never>
  usesPrimaryAccountLabel?: boolean
  showFRODBalance?: boolean
  children: (result: {
    balanceBreakdown: BalanceBreakdown | undefined
    vellastAccountName: string | undefined
    showFRODBalance: boolean | undefined
  }) => ReactNode
}

/** Provides the breakdown of the available payments balance and the label of its account. */
export function BalanceBreakdownTooltipHeadless({
  token,
  financialAccountId,
  currency,
  v2Context = {},
  usesPrimaryAccountLabel,
  showFRODBalance,
  children,
}: BalanceBreakdownTooltipHeadlessProps) {
  const listToken = checkPermissions(token, { Query_v2ListFinancialAccounts: true })
  const nameToken = checkPermissions(token, { Query_v2RetrieveFinancialAccount: true })
  const { data } = useV2BalanceBreakdownQuery(
    listToken
      ? { token: listToken, variables: { v2Context }, component: 'BalanceBreakdownTooltipHeadless' }
      : { skip: true },
  )
  // The type has to match as well as the id. The id of a storage account gives no breakdown,
  // although its name is still looked up below.
  const account = data?.v2ListFinancialAccounts?.data.find(
    ({ id, type }) => id === financialAccountId && type === 'payments',
  )
  const funds = account?.payments?.balanceByFundsType
  // Missing funds stay undefined instead of becoming zero totals.
  const balanceBreakdown = funds ? sumFundsByType(funds, currency) : undefined
  return (
    <FinancialAccountBalanceLabelHeadless
      token={nameToken}
      usesPrimaryAccountLabel={usesPrimaryAccountLabel}
      financialAccountId={financialAccountId}
    >
      {({ formattedLabel }) =>
        children({ balanceBreakdown, vellastAccountName: formattedLabel ?? undefined, showFRODBalance })
      }
    </FinancialAccountBalanceLabelHeadless>
  )
}
