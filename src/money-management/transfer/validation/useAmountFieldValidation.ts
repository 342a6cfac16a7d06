/*
 * Validates an amount field against the balance, the fee and the limits of its currency. The
 * thresholds and the caller's own rules are combined into one validator, which the general field
 * hook runs on the bare number. The currency stays outside that hook and is joined to the value
 * again on each change.
 */
import { useMemo } from 'react'
import type { MinMaxAmountByCurrency } from '../../sendMoney/rules/amountLimits'
import { useCurrencyAmountThresholds } from '../../sendMoney/rules/useCurrencyAmountThresholds'
import { createValidator, max, min, required, type ValidatorRule } from '../../validation/validators'
import { type FieldValidationOptions, useFieldValidation } from './useFieldValidation'

/** In minor units; null while nothing is entered. */
type AmountValue = number | null | undefined

export type TransferAmount = { value: AmountValue; currency: string }

export type AmountRules = readonly ValidatorRule<AmountValue>[]

type Options = Omit<FieldValidationOptions<AmountValue>, 'validator' | 'onChange'> & {
  amount: TransferAmount
  onChange: (amount: TransferAmount) => void
  availableBalance?: number
  fee?: number
  minMaxMapByCurrency: MinMaxAmountByCurrency
  /** Checked after the limits. Keep the list's identity while its rules stay the same. */
  customValidators?: AmountRules
}

/**
 * Shared by all renders: a fresh empty array as the default would rebuild the validator every
 * time.
 */
const none: AmountRules = []

export function useAmountFieldValidation({
  amount,
  onChange,
  availableBalance,
  fee,
  minMaxMapByCurrency,
  customValidators = none,
  ...options
}: Options) {
  const { currency, value } = amount
  const { minAmount, maxAmount } = useCurrencyAmountThresholds({ minMaxMapByCurrency, currency })
  // Memoized: a new validator checks the value again.
  const validator = useMemo(() => {
    // An unknown balance becomes Infinity, which switches off both balance rules. With a balance
    // of 1000 and a fee of 30, the second one allows at most 970.
    const balance = availableBalance ?? Infinity
    return createValidator<AmountValue>(
      ['amount_required', required()],
      ['amount_too_low', min(minAmount)],
      ['amount_exceeds_balance', max(balance)],
      ['amount_with_fee_exceeds_balance', max(balance - (fee ?? 0))],
      ['amount_too_high', max(maxAmount ?? Infinity)],
      ...customValidators,
    )
  }, [availableBalance, fee, minAmount, maxAmount, customValidators])
  const field = useFieldValidation(value, {
    ...options,
    validator,
    onChange: (next) => onChange({ value: next, currency }),
  })
  // The thresholds are returned too, so the caller can name them in its messages.
  return { ...field, minAmount, maxAmount }
}
