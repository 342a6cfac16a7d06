/*
 * Checks an amount in a fixed order, presence, currency, limits and then balance, and stops at the
 * first failure with a code that maps to a translatable message. `findLimitError` does the bare
 * comparison; the validators around it add the domestic limits, the balance and the completeness
 * of the other details. The hook runs the same check at every render but holds the errors back at
 * first. An amount can be free of errors while the details are still not valid, since those need
 * both ids too.
 */
import { message } from '@wisp/intl'
import { useState } from 'react'
import { lookUp } from '@/utils/lookUp'
import { type MinMaxAmount, OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY } from '../rules/amountLimits'
import { findAvailableBalance } from '../rules/payoutRoutes'
import type { PayoutSourceAccount } from './defaultPayoutSource'

export type AmountValidationCode =
  'amount_required' | 'currency_required' | 'below_minimum' | 'above_maximum' | 'exceeds_balance'

type Message = ReturnType<typeof message>

export type AmountValidationResult = {
  error: AmountValidationCode | undefined
  isValid: boolean
  message: Message | undefined
}

/** In minor units. */
type Amount = { value?: number | null; currency?: string | null }

export const amountValidationMessages = {
  amountBelowMinimumError: message({
    id: 'money_management_common.amountValidation.amountBelowMinimumError',
    defaultMessage: 'Amount is below the minimum required',
  }),
  amountExceedsBalanceError: message({
    id: 'money_management_common.amountValidation.amountExceedsBalanceError',
    defaultMessage: 'Amount exceeds the balance',
  }),
  amountRequiredError: message({
    id: 'money_management_common.amountValidation.amountRequiredError',
    defaultMessage: 'Amount is required',
  }),
  currencyRequiredError: message({
    id: 'money_management_common.amountValidation.currencyRequiredError',
    defaultMessage: 'A provided currency is required',
  }),
  amountAboveMaximumError: message({
    id: 'money_management_common.amountValidation.amountAboveMaximumError',
    defaultMessage: 'Amount is above the maximum limit',
  }),
}

/**
 * The `Record` type makes TypeScript demand a message for each code that is added.
 */
const messageByCode: Record<AmountValidationCode, Message> = {
  amount_required: amountValidationMessages.amountRequiredError,
  currency_required: amountValidationMessages.currencyRequiredError,
  below_minimum: amountValidationMessages.amountBelowMinimumError,
  above_maximum: amountValidationMessages.amountAboveMaximumError,
  exceeds_balance: amountValidationMessages.amountExceedsBalanceError,
}

export function getAmountValidationMessage(code: AmountValidationCode): Message {
  const found = lookUp(messageByCode, code)
  // Reached only if a value outside the type gets in at run time.
  if (!found) throw new Error(`[amountValidation] Unhandled amount validation error: ${String(code)}`)
  return found
}

const toResult = (error: AmountValidationCode | undefined): AmountValidationResult => ({
  error,
  isValid: !error,
  message: error && getAmountValidationMessage(error),
})

/**
 * Both bounds are inclusive: with min 100 and max 500, 99 is too low, 100 and 500 pass, and 501 is
 * too high. A bound that is missing or 0 is not checked.
 */
export function findLimitError(
  { value, currency }: Amount,
  { min, max }: MinMaxAmount,
): AmountValidationCode | undefined {
  // 0 counts as an entered amount, so it gets past this test and goes on to the currency and the
  // limits.
  if (value === undefined || value === null) return 'amount_required'
  if (!currency) return 'currency_required'
  if (min && value < min) return 'below_minimum'
  return max && value > max ? 'above_maximum' : undefined
}

/** Without a balance in the currency, nothing can be sent. */
export const exceedsBalance = (value: number, availableBalance: number | undefined): boolean =>
  value > (availableBalance ?? 0)

/** Checks the limits of domestic payouts. */
export const validateAmountLimits = (amount: Amount | null | undefined): AmountValidationResult =>
  toResult(
    findLimitError(amount ?? {}, lookUp(OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY.DOMESTIC, amount?.currency) ?? {}),
  )

export function validateAmountWithBalance({
  amount,
  availableBalance,
}: {
  amount: Amount | null | undefined
  availableBalance: number | undefined
}): AmountValidationResult {
  const result = validateAmountLimits(amount)
  // The balance is compared only once the limits are met, so an amount that breaks both reports
  // the limit. With 1500 available and the limits met, 1500 passes and 1501 does not.
  const isTooMuch = result.isValid && exceedsBalance(amount?.value ?? 0, availableBalance)
  return isTooMuch ? toResult('exceeds_balance') : result
}

type Details = {
  amount?: Amount | null | undefined
  financialAccountId?: string | null | undefined
  payoutMethodId?: string | null | undefined
}

type Errors = { amount?: AmountValidationCode }

/** Details without an amount, or with one of 0, are not valid, even where that is no error. */
export function validatePayoutDetails(
  { amount, financialAccountId, payoutMethodId }: Details,
  availableBalance: number | undefined,
): { errors: Errors; isValid: boolean } {
  // Without a source account there is no balance to compare with, and a missing balance counts as
  // 0, which would mark any positive amount as too much.
  const { error } = financialAccountId
    ? validateAmountWithBalance({ amount, availableBalance })
    : validateAmountLimits(amount)
  const isComplete = Boolean(amount?.value && amount.currency && financialAccountId && payoutMethodId)
  return { errors: error ? { amount: error } : {}, isValid: isComplete && !error }
}

/**
 * One shared object, so the hidden errors keep the same identity at every render.
 */
const noErrors: Errors = {}

/** Shows errors only after the first call of `validate`. */
export function useValidatePayoutDetails(
  details: Details,
  financialAccount: PayoutSourceAccount | null | undefined,
) {
  const [showsErrors, setShowsErrors] = useState(false)
  const availableBalance = findAvailableBalance(financialAccount, details.amount?.currency ?? undefined)
  const { errors, isValid } = validatePayoutDetails(details, availableBalance)
  return {
    isValid,
    errors: showsErrors ? errors : noErrors,
    // `latest` is checked against the balance for the account and currency of the last render, so
    // those two must still be the same. The result is returned unfiltered, because the change to
    // `showsErrors` takes effect only at the next render.
    validate: (latest: Details) => {
      setShowsErrors(true)
      return validatePayoutDetails(latest, availableBalance)
    },
  }
}
