/*
 * Decides whether to offer a vault, and passes its rate and id to the children if so. It needs
 * both the list of vaults and the balance summary, and renders nothing when one of them has
 * failed.
 */
import type { ReactNode } from 'react'
import useMoneyManagementAccountsSummaryQuery from '../balances/useMoneyManagementAccountsSummaryQuery'
import { useReports } from '../core/scopedObservability'
import { listInvestmentAccounts } from './listInvestmentAccounts'
import useGetCryptoInvestmentInfoQuery from './useGetCryptoInvestmentInfoQuery'
import { apyBasisPointsToDecimal } from './vaultValues'

const component = 'InvestmentOnboardingCtaCardHeadless'

type Props = {
  /** `apy` is a fraction: 0.045 for 4.5 %. */
  children: (result: { apy: number; vaultId: string }) => ReactNode
}

/** Invites a business that has not accepted a vault's terms yet, and that has an account to invest from. */
export function InvestmentOnboardingCtaCardHeadless({ children }: Props) {
  const reports = useReports()
  const vaults = useGetCryptoInvestmentInfoQuery({
    component,
    onError: ({ message }) =>
      reports.error(`[${component}] Failed to fetch crypto investment info: ${message}`),
  })
  const summary = useMoneyManagementAccountsSummaryQuery({
    component,
    onError: ({ message }) =>
      reports.error(`[${component}] Failed to fetch money management accounts summary: ${message}`),
  })
  // The failure has been reported by `onError`, and an invitation can be left out without an error
  // on screen. The hooks above have to run before this return.
  if (vaults.error || summary.error) return null
  // Just the first vault of the list is considered. It is undefined while the list loads, which
  // also renders nothing.
  const vault = vaults.data?.v1CryptoInvestmentInvestmentInfo?.data?.[0]
  if (!vault || vault.acceptedTerms || listInvestmentAccounts(summary.data).length === 0) return null
  return children({ apy: apyBasisPointsToDecimal(vault.apy), vaultId: vault.id })
}
