import type { IntlObject } from '@wisp/intl'
import type { ResolverResult } from 'react-hook-form'
import { amountLimitMessages } from '../../validation/amountLimitMessages'
import { findAvailableBalance } from '../rules/payoutRoutes'
import type { AmountLimits } from './amountLimits'
import {
  type AmountValidationCode,
  exceedsBalance,
  findLimitError,
  getAmountValidationMessage,
  validateAmountWithBalance,
} from './amountValidation'
import type { PayoutSourceAccount } from './defaultPayoutSource'

/** Amounts are in minor units, and 0 while they are empty. Currencies are in lower case. */
export type PayoutDetailsFormValues = {
  /** Empty without a source account. */
  financialAccountId: string
  currency: string
  network: string | null
  amount: number
  /** Empty without a payout method. */
  payoutMethodId: string
  destinationCurrency: string
  destinationAmount: number
  /** The side that the user typed last. The other follows from the rate. */
  lockedField: 'source' | 'destination'
  /** Major units of the destination's currency for one of the source's. */
  estimatedRate: number | null
}

export type PayoutDetailsContext = {
  financialAccounts: readonly PayoutSourceAccount[]
  getAmountLimits: (payoutMethodId: string, currency: string) => AmountLimits | undefined
  getDestinationAmountLimits: (
    sourceCurrency: string,
    destinationCurrency: string,
  ) => AmountLimits | undefined
  /** Without it, errors have no message. */
  intl?: IntlObject
}

type Failure = { code: AmountValidationCode; currency: string; limits: AmountLimits | undefined }

/** Reports every error on `amount`, also one of the amount that arrives. */
export function payoutDetailsResolver(
  values: PayoutDetailsFormValues,
  context: PayoutDetailsContext | undefined,
): ResolverResult<PayoutDetailsFormValues> {
  const failure =
    context && values.financialAccountId && values.payoutMethodId
      ? (checkSource(values, context) ?? checkDestination(values, context))
      : undefined
  if (!failure) return { values, errors: {} }
  const message = context?.intl && describeFailure(context.intl, failure)
  return { values: {}, errors: { amount: { type: failure.code, ...(message && { message }) } } }
}

/** Next to an amount that was typed, 0 is less than the smallest coin, and not a missing amount. */
const whatIsEntered = (amount: number, otherAmount: number) => amount || (otherAmount ? 0 : null)

function checkSource(
  { financialAccountId, payoutMethodId, amount, currency, destinationAmount }: PayoutDetailsFormValues,
  { financialAccounts, getAmountLimits }: PayoutDetailsContext,
): Failure | undefined {
  const account = financialAccounts.find(({ id }) => id === financialAccountId)
  const availableBalance = findAvailableBalance(account, currency)
  const limits = getAmountLimits(payoutMethodId, currency)
  const typed = { value: whatIsEntered(amount, destinationAmount), currency }
  const code = limits
    ? (findLimitError(typed, limits) ??
      (exceedsBalance(amount, availableBalance) ? 'exceeds_balance' : undefined))
    : validateAmountWithBalance({ amount: typed, availableBalance }).error
  return code && { code, currency, limits }
}

function checkDestination(
  { currency, destinationCurrency, amount, destinationAmount, estimatedRate }: PayoutDetailsFormValues,
  { getDestinationAmountLimits }: PayoutDetailsContext,
): Failure | undefined {
  const limits = getDestinationAmountLimits(currency, destinationCurrency)
  if (!limits || !estimatedRate || estimatedRate < 0) return undefined
  const arriving = { value: whatIsEntered(destinationAmount, amount), currency: destinationCurrency }
  const code = findLimitError(arriving, limits)
  return code && { code, currency: destinationCurrency, limits }
}

function describeFailure(intl: IntlObject, { code, currency, limits }: Failure): string {
  const format = (limit: number) => intl.formatCurrency(limit, { currency })
  if (code === 'below_minimum' && limits?.min) {
    return intl.formatMessage(amountLimitMessages.belowMinimum, { minAmount: format(limits.min) })
  }
  if (code === 'above_maximum' && limits?.max) {
    return intl.formatMessage(amountLimitMessages.aboveMaximum, { maxAmount: format(limits.max) })
  }
  return intl.formatMessage(getAmountValidationMessage(code))
}
