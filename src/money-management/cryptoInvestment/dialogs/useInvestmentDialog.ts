import { useRefetchQueries } from '@wisp/data'
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import { useState } from 'react'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import useMoneyManagementAccountsSummaryQuery, {
  moneyManagementAccountsSummaryQuery,
} from '../../balances/useMoneyManagementAccountsSummaryQuery'
import { isFirstLoad } from '../../core/isFirstLoad'
import { useReports } from '../../core/scopedObservability'
import { useRefetchOnClose } from '../../core/useRefetchOnClose'
import type { SubmissionOutcome } from '../../submission/Submission'
import { useSubmission } from '../../submission/useSubmission'
import { type InvestmentAccount, listInvestmentAccounts } from '../listInvestmentAccounts'
import { getCryptoInvestmentActivityQuery } from '../useGetCryptoInvestmentActivityQuery'
import useGetCryptoInvestmentInfoByIdQuery, {
  getCryptoInvestmentInfoByIdQuery,
} from '../useGetCryptoInvestmentInfoByIdQuery'
import { apyBasisPointsToDecimal, toBalanceEntry } from '../vaultValues'

/** `balance` is in millionths of a USDC, `apy` a fraction. */
export type InvestmentVaultResult =
  | { isLoading: true; error: null; balance: null; apy: null }
  | { isLoading: false; error: Error; balance: null; apy: null }
  | { isLoading: false; error: null; balance: MoneyAmount | null; apy: number }

export type InvestmentAccountsResult =
  | { isLoading: true; error: null; financialAccounts: null }
  | { isLoading: false; error: Error; financialAccounts: null }
  | { isLoading: false; error: null; financialAccounts: InvestmentAccount[] }

export type InvestmentDialogResult = {
  investmentAccountDetails: InvestmentVaultResult
  financialAccountsResult: InvestmentAccountsResult
  /** Empty until there is an account to select. */
  selectedAccountId: string
  selectedCurrency: string
  onAccountChange: (financialAccountId: string, currency: string) => void
  /**
   * The answer was lost and the money may have moved. Say so, and offer only closing and the same action again, which
   * repeats the same request, whatever was entered since.
   */
  isOutcomeUnknown: boolean
}

type Options<Data, Variables> = {
  component: string
  vaultId: string
  /** Not called once money has moved, or may have. */
  onLoadFailed: () => void
  /** Runs the mutation that moves the money. */
  send: (variables: Variables) => Promise<MutationOutcome<Data>>
  onOutcome: (outcome: SubmissionOutcome<Data, Variables>) => void
}

const missingVault = new Error('investmentInfo is null')
const vaultQueries = [getCryptoInvestmentInfoByIdQuery, getCryptoInvestmentActivityQuery]

/** What depositing and withdrawing share: the vault, the account on the other side, and moving the money at most once. */
export function useInvestmentDialog<Data, Variables extends Record<string, unknown>>({
  component,
  vaultId,
  onLoadFailed,
  send,
  onOutcome,
}: Options<Data, Variables>) {
  const reports = useReports()
  const refetchQueries = useRefetchQueries()
  const refetchOnClose = useRefetchOnClose()
  const submission = useSubmission({
    send: async (variables: Variables) => {
      const outcome = await send(variables)
      // Not in `onOutcome`, which is not called for a dialog that was closed meanwhile.
      if (!outcome.error || isOutcomeUnknown(outcome.error)) refetchOnClose(vaultQueries)
      return outcome
    },
    onOutcome: (outcome) => {
      // The balances can show whether the money has moved.
      if (outcome.status === 'unknown')
        void refetchQueries([...vaultQueries, moneyManagementAccountsSummaryQuery])
      onOutcome(outcome)
    },
  })

  const fail = () => {
    if (!submission.isLocked) onLoadFailed()
  }
  const vaultQuery = useGetCryptoInvestmentInfoByIdQuery({
    component,
    variables: { vaultId },
    fetchPolicy: 'network-only',
    onCompleted: ({ v1CryptoInvestmentInvestmentInfoId: vault }) => {
      if (!vault) fail()
    },
    onError: ({ message }) => {
      reports.error(`[${component}] Failed to fetch crypto investment info: ${message}`)
      fail()
    },
  })
  const summaryQuery = useMoneyManagementAccountsSummaryQuery({
    component,
    fetchPolicy: 'network-only',
    onError: ({ message }) => {
      reports.error(`[${component}] Failed to fetch money management accounts summary: ${message}`)
      fail()
    },
  })

  const [selected, select] = useState({ financialAccountId: '', currency: '' })
  const financialAccountsResult = toAccountsResult(summaryQuery)
  const accounts = financialAccountsResult.financialAccounts ?? []
  const preselected = accounts.find(({ value }) => value > 0) ?? accounts[0]
  // Kept from then on: a refresh must not replace the account that the user has seen.
  if (!selected.financialAccountId && preselected) select(preselected)

  const result: InvestmentDialogResult = {
    investmentAccountDetails: toVaultResult(vaultQuery),
    financialAccountsResult,
    selectedAccountId: selected.financialAccountId,
    selectedCurrency: selected.currency,
    onAccountChange: (financialAccountId, currency) => select({ financialAccountId, currency }),
    isOutcomeUnknown: submission.state.status === 'unknown',
  }
  const hasAcceptedTerms = Boolean(vaultQuery.data?.v1CryptoInvestmentInvestmentInfoId?.acceptedTerms)
  return { result, hasAcceptedTerms, submission, refetchOnClose }
}

function toVaultResult(query: ReturnType<typeof useGetCryptoInvestmentInfoByIdQuery>): InvestmentVaultResult {
  if (isFirstLoad(query)) return { isLoading: true, error: null, balance: null, apy: null }
  const vault = query.data?.v1CryptoInvestmentInvestmentInfoId
  if (query.error || !vault)
    return { isLoading: false, error: query.error ?? missingVault, balance: null, apy: null }
  const { totalValue, apy } = vault
  return {
    isLoading: false,
    error: null,
    balance: totalValue && toBalanceEntry(totalValue),
    apy: apyBasisPointsToDecimal(apy),
  }
}

function toAccountsResult(
  query: ReturnType<typeof useMoneyManagementAccountsSummaryQuery>,
): InvestmentAccountsResult {
  if (isFirstLoad(query)) return { isLoading: true, error: null, financialAccounts: null }
  if (query.error) return { isLoading: false, error: query.error, financialAccounts: null }
  return { isLoading: false, error: null, financialAccounts: listInvestmentAccounts(query.data) }
}
