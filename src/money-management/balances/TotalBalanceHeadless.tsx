/*
 * Picks one amount from the shared total balance state, according to the mode, and passes it to a
 * render function. The amount is null only while loading, since a missing one throws afterwards.
 */
import type { ReactNode } from 'react'
import type { MoneyAmount } from './MoneyAmount'
import { type TotalBalanceState, useMoneyManagementTotalBalance } from './useMoneyManagementTotalBalance'

export type BalanceMode = 'combined' | 'payments' | 'financial-account'

export type TotalBalanceHeadlessProps = {
  children: (result: { balance: { isLoading: boolean; amount: MoneyAmount | null } }) => ReactNode
  mode: BalanceMode
  /** For the mode "financial-account". */
  financialAccountId?: string
}

/** Provides the total at the top of the balances. Throws to the error boundary if it fails to load or is missing. */
export function TotalBalanceHeadless({ children, mode, financialAccountId }: TotalBalanceHeadlessProps) {
  const state = useMoneyManagementTotalBalance()
  if (state.isLoading) return children({ balance: { isLoading: true, amount: null } })
  if (state.error) throw state.error
  const amount = pickAmount(state, mode, financialAccountId)
  // Reached when the mode has no amount, for example when the account id is absent or matches no
  // account. A balance of 0 passes, because the check is on the object and not on its value.
  if (!amount) throw new Error('No balance data available')
  return children({ balance: { isLoading: false, amount } })
}

function pickAmount(state: TotalBalanceState, mode: BalanceMode, accountId?: string): MoneyAmount | null {
  switch (mode) {
    case 'combined':
      return state.combined
    case 'payments':
      return state.payments
    case 'financial-account': {
      const account = state.financialAccounts.find(({ id }) => id === accountId)
      // Copies just the two money fields, so that the account's id does not reach the caller.
      return account ? { value: account.value, currency: account.currency } : null
    }
    default:
      throw new Error(`Unhandled balance mode: ${String(mode)}`)
  }
}
