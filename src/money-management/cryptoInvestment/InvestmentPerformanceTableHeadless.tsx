import type { ReactNode } from 'react'
import type { MoneyAmount } from '../balances/MoneyAmount'
import useGetCryptoInvestmentInfoByIdQuery from './useGetCryptoInvestmentInfoByIdQuery'
import { apyBasisPointsToDecimal, toBalanceEntry } from './vaultValues'

/** Null until the vault has loaded. Amounts are in millionths of a USDC, rounded down to whole cents. */
export type InvestmentPerformance = {
  deposited: MoneyAmount | null
  earnings: MoneyAmount | null
  /** A fraction: 0.045 for 4.5 %. */
  apy: number | null
  totalValue: MoneyAmount | null
}

type Props = { vaultId: string; children: (result: InvestmentPerformance) => ReactNode }

/** What was put into a vault, and what it has earned. */
export function InvestmentPerformanceTableHeadless({ vaultId, children }: Props) {
  const { data } = useGetCryptoInvestmentInfoByIdQuery({
    variables: { vaultId },
    component: 'InvestmentPerformanceTableHeadless',
  })
  const vault = data?.v1CryptoInvestmentInvestmentInfoId
  return children({
    deposited: vault?.deposited ? toBalanceEntry(vault.deposited) : null,
    earnings: vault?.earnings ? toBalanceEntry(vault.earnings) : null,
    apy: vault ? apyBasisPointsToDecimal(vault.apy) : null,
    totalValue: vault?.totalValue ? toBalanceEntry(vault.totalValue) : null,
  })
}
