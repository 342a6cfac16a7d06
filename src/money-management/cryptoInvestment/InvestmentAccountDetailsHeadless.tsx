/*
 * Loads one vault by its id and hands the children its balance as one of three states, loading,
 * failed or loaded, along with the export status of its wallet.
 */
import type { ReactNode } from 'react'
import type { MoneyAmount } from '../balances/MoneyAmount'
import useGetCryptoInvestmentInfoByIdQuery from './useGetCryptoInvestmentInfoByIdQuery'
import { toBalanceEntry, toWalletExportStatus, type WalletExportStatus } from './vaultValues'

export type InvestmentAccountDetailsResult =
  | { isLoading: true; error: null; balance: null }
  | { isLoading: false; error: Error; balance: null }
  /** In millionths of a USDC, rounded down to whole cents. */
  | { isLoading: false; error: null; balance: MoneyAmount | null }

type Props = {
  vaultId: string
  children: (result: {
    vaultId: string
    investmentAccountDetails: InvestmentAccountDetailsResult
    walletExportStatus: WalletExportStatus | undefined
  }) => ReactNode
}

/** A vault's balance, and whether its wallet can be exported. */
export function InvestmentAccountDetailsHeadless({ vaultId, children }: Props) {
  const { data, loading, error } = useGetCryptoInvestmentInfoByIdQuery({
    variables: { vaultId },
    component: 'InvestmentAccountDetailsHeadless',
    // A refresh shows as loading too.
    notifyOnNetworkStatusChange: true,
  })
  const vault = data?.v1CryptoInvestmentInvestmentInfoId

  function getDetails(): InvestmentAccountDetailsResult {
    // Tested before the error, so a refresh replaces an earlier balance or error with the loading
    // state until it settles.
    if (loading) return { isLoading: true, error: null, balance: null }
    if (error) return { isLoading: false, error, balance: null }
    // A null balance without an error means that the answer held no vault or no total value. It
    // does not stand for zero.
    return {
      isLoading: false,
      error: null,
      balance: vault?.totalValue ? toBalanceEntry(vault.totalValue) : null,
    }
  }
  // The export status does not follow the three states: it is read from whatever data the query
  // holds, also during a refresh.
  return children({
    vaultId,
    investmentAccountDetails: getDetails(),
    walletExportStatus: toWalletExportStatus(vault?.walletExportStatus),
  })
}
