/*
 * Holds the entered amount and decides when a simulated credit can be sent to a financial address.
 * Sending and following the credit is left to `useSimulatedCredit`, whose status comes back here
 * and, with the address and the amount limit, determines `canSubmit`. The render function gets all
 * of it together with the handlers for input and submission.
 */
import { type ReactNode, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { RC_MIN_MAX_AMOUNT_BY_CURRENCY } from '../sendMoney/rules/amountLimits'
import { useCurrencyAmountThresholds } from '../sendMoney/rules/useCurrencyAmountThresholds'
import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import { type CreditResult, type CreditStatus, useSimulatedCredit } from './useSimulatedCredit'

export type FinancialAddressCreditSimulatorHeadlessProps = {
  token: CapabilityToken
  financialAddress: NormalizedFinancialAddress | null
  /** Shown while there is no address. */
  fallbackCurrency: string
  onComplete?: (credit: { value: number; currency: string }) => void
  onError?: (code: 'credit_failed') => void
  children: (result: {
    status: CreditStatus
    error: 'credit_failed' | null
    /** In minor units; null until something was entered. */
    amount: number | null
    currency: string
    isFinancialAddressAvailable: boolean
    canSubmit: boolean
    onAmountChange: (amount: number | null) => void
    onSubmit: () => Promise<CreditResult>
  }) => ReactNode
}

/** Lets a user who is testing the app simulate a payment to their own financial address. */
export function FinancialAddressCreditSimulatorHeadless({
  token,
  financialAddress,
  fallbackCurrency,
  onComplete,
  onError,
  children,
}: FinancialAddressCreditSimulatorHeadlessProps) {
  const [amount, setAmount] = useState<number | null>(null)
  const credit = useSimulatedCredit({ token, onComplete, onError })
  const { status } = credit
  const currency = financialAddress?.currency || fallbackCurrency
  // Without a maximum for the currency, Infinity lets any positive amount pass the check below.
  const { maxAmount = Infinity } = useCurrencyAmountThresholds({
    minMaxMapByCurrency: RC_MIN_MAX_AMOUNT_BY_CURRENCY,
    currency,
  })
  const isFinancialAddressAvailable = financialAddress?.status === 'active'
  const canSubmit =
    isFinancialAddressAvailable &&
    amount !== null &&
    amount > 0 &&
    amount <= maxAmount &&
    status !== 'submitting' &&
    status !== 'polling'

  const onSubmit = async (): Promise<CreditResult> => {
    // Asked at the time of the call, while `canSubmit` dates from the last render. A second tap
    // before the next render is thus answered as already in progress.
    if (credit.isInFlight()) return { success: false, error: 'credit_already_in_progress' }
    // Past this check the address is active and the amount is a number above zero, as `send`
    // needs.
    if (!canSubmit) return { success: false, error: 'credit_unavailable' }
    return credit.send(financialAddress, amount)
  }
  return children({
    status,
    error: status === 'error' ? 'credit_failed' : null,
    amount,
    currency,
    isFinancialAddressAvailable,
    canSubmit,
    onAmountChange: (entered) => {
      setAmount(entered)
      // An edit takes back the error of the last attempt, so it does not stand beside a new
      // amount.
      credit.forgetError()
    },
    onSubmit,
  })
}
