/*
 * Lists one vault's deposits and withdrawals from a paged search over flows. The paging state
 * picks the page to query, each flow on it becomes a row or is dropped, and account names are
 * joined in from the balance summary. The children get the rows together with callbacks that
 * change the paging state, which runs the query for another page. Going back relies on the tokens
 * of the pages already passed, kept here as a stack.
 */
import { type ReactNode, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { MoneyAmount } from '../balances/MoneyAmount'
import useMoneyManagementAccountsSummaryQuery from '../balances/useMoneyManagementAccountsSummaryQuery'
import { useReports } from '../core/scopedObservability'
import useGetCryptoInvestmentActivityQuery from './useGetCryptoInvestmentActivityQuery'
import type { GetCryptoInvestmentActivityQuery } from './useGetCryptoInvestmentActivityQuery.generated'
import useGetCryptoInvestmentInfoByIdQuery from './useGetCryptoInvestmentInfoByIdQuery'
import { toWalletExportStatus, type WalletExportStatus } from './vaultValues'

export type InvestmentActivity = {
  /** Of the deposit or withdrawal, not of its flow. */
  id: string
  /** In millionths of a USDC; negative for a withdrawal. */
  amount: MoneyAmount
  type: 'Deposit' | 'Withdrawal'
  /** In ISO 8601, UTC. */
  created: string
  status: string
  /**
   * Null when the flow names no account, or when the summary holds no name for it.
   */
  financialAccountDisplayName: string | null
}

export type InvestmentActivityDetails =
  | { isLoading: true; error: null; activity: null }
  | { isLoading: false; error: Error; activity: null }
  | { isLoading: false; error: null; activity: InvestmentActivity[] }

export type InvestmentActivityResult = {
  vaultId: string
  investmentActivityDetails: InvestmentActivityDetails
  walletExportStatus: WalletExportStatus | undefined
  /** Undefined on the last page. */
  fetchNext: (() => void) | undefined
  /** Undefined on the first page. */
  fetchPrevious: (() => void) | undefined
  fetchingMore: boolean
}

type Props = {
  token: CapabilityToken
  vaultId: string
  children: (result: InvestmentActivityResult) => ReactNode
}

type Flow = NonNullable<GetCryptoInvestmentActivityQuery['v2SearchFlows']>['data'][number]

const component = 'InvestmentActivityTableHeadless'
const pageSize = 10

/** A vault's deposits and withdrawals, page by page. A page may hold few: it is shared with the other vaults. */
export function InvestmentActivityTableHeadless({ token, vaultId, children }: Props) {
  const reports = useReports()
  /** `passed` holds the tokens of the pages before this one. The first page's is empty. */
  const [{ page, passed }, setPaging] = useState<{ page?: string; passed: string[] }>({ passed: [] })
  // The rows do not wait for this query or the next one. Until the summary has loaded, `names` is
  // empty and the account names are null.
  const summary = useMoneyManagementAccountsSummaryQuery({ component })
  const vault = useGetCryptoInvestmentInfoByIdQuery({ variables: { vaultId }, component })
  const { data, loading, error } = useGetCryptoInvestmentActivityQuery({
    token,
    variables: { limit: pageSize, page },
    component,
    // This only reports the failure. The children learn of it through `getDetails`.
    onError: ({ message }) => reports.error(`${component}: error fetching activity ${message}`),
  })

  const accounts = summary.data?.v1MoneyManagementBalanceSummary?.data?.financialAccounts ?? []
  const names = new Map(accounts.map(({ id, displayName }) => [id, displayName]))
  const flows = data?.v2SearchFlows
  const nextPage = flows?.nextPage
  // The end of the stack is the page just before this one. Undefined means that no page has been
  // passed, so there is no way back.
  const previousPage = passed.at(-1)

  function getDetails(): InvestmentActivityDetails {
    // Flows already at hand stay visible while loading. The loading state is for a page that has
    // nothing to show yet.
    if (loading && !flows) return { isLoading: true, error: null, activity: null }
    if (error) return { isLoading: false, error, activity: null }
    // Filtering comes after paging: if three of ten flows belong to this vault, the page has three
    // rows. A page can even be empty while `fetchNext` still leads on.
    const activity = (flows?.data ?? []).flatMap((flow) => toActivity(flow, vaultId, names))
    return { isLoading: false, error: null, activity }
  }
  // Going from page "b" to page "c" appends "b" to `passed`. Going back takes "b" off the end and
  // queries it again. Both callbacks build a new array, so the state is not mutated.
  return children({
    vaultId,
    investmentActivityDetails: getDetails(),
    walletExportStatus: toWalletExportStatus(
      vault.data?.v1CryptoInvestmentInvestmentInfoId?.walletExportStatus,
    ),
    fetchNext: nextPage ? () => setPaging({ page: nextPage, passed: [...passed, page ?? ''] }) : undefined,
    fetchPrevious:
      previousPage === undefined
        ? undefined
        : () => setPaging({ page: previousPage, passed: passed.slice(0, -1) }),
    fetchingMore: loading && page !== undefined,
  })
}

/**
 * Returns a list of one row or none, which lets `flatMap` drop the flows that are not this
 * vault's.
 */
function toActivity(
  { cryptoInvestmentDeposit: deposit, cryptoInvestmentWithdrawal: withdrawal }: Flow,
  vaultId: string,
  names: ReadonlyMap<string, string | null>,
): InvestmentActivity[] {
  // The sign comes from the kind of flow, not from the server's amount: a withdrawal of 2500000
  // becomes -2500000, while a deposit stays as it is.
  const getRow = (
    type: InvestmentActivity['type'],
    { id, amount, created, status }: NonNullable<typeof deposit | typeof withdrawal>,
    account: string | null,
  ): InvestmentActivity => ({
    id,
    amount: { value: Number(amount.value) * (type === 'Deposit' ? 1 : -1), currency: amount.currency },
    type,
    created,
    status,
    financialAccountDisplayName: (account && names.get(account)) || null,
  })
  if (deposit?.investmentVault === vaultId)
    return [getRow('Deposit', deposit, deposit.sourceFinancialAccount)]
  if (withdrawal?.investmentVault === vaultId)
    return [getRow('Withdrawal', withdrawal, withdrawal.destinationFinancialAccount)]
  return []
}
