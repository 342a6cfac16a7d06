/*
 * Explains in the user's language why an amount cannot be converted. The balance summary that
 * matches the source gives the minimum and the available amount, and the checks run from minimum
 * to maximum to total with fees. The first one that fails decides the text, and undefined means
 * that the amount passes.
 */
import { type IntlObject, message } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'
import {
  type ConversionBalanceSummary,
  findAvailableBalanceForCurrencyConversion,
  getAvailableBalanceForCurrencyConversion,
} from '../../currencyConversion/availability/conversionBalances'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { amountLimitMessages } from '../../validation/amountLimitMessages'

const messages = {
  required: message({
    id: 'money_management_common.currency_conversion.input.amount_error_required',
    defaultMessage: 'Enter an amount.',
  }),
  totalExceedsBalance: message({
    id: 'money_management_common.currency_conversion.input.amount_error_with_fee_exceeds_balance',
    defaultMessage: "Total amount (including fees) can't be higher than your available balance.",
  }),
}

/**
 * A financial account is looked up by its own id, while every other source type shares the single
 * 'nil' balance type.
 */
const findBalance = (balances: readonly ConversionBalanceSummary[], source: TransferEndpoint) =>
  findAvailableBalanceForCurrencyConversion(
    balances,
    source.type === 'financial-account'
      ? { type: 'financial_account', financialAccount: source.financialAccount.id }
      : { type: 'balance_type', balanceType: 'nil' },
  )

type Conversion = {
  balances: readonly ConversionBalanceSummary[]
  source: TransferEndpoint
  destinationCurrency: string
  /** In minor units of the source. */
  amount: number
  /** What leaves the source: with the fee and its tax. */
  total: number
}

/** Why this amount cannot be converted, as text. */
export function describeConversionLimit(
  intl: IntlObject,
  { balances, source, destinationCurrency, amount, total }: Conversion,
): string | undefined {
  const { currency } = source
  const balance = findBalance(balances, source)
  const minAmount = lookUp(balance?.minimumSourceAmounts ?? {}, currency)
  const available = getAvailableBalanceForCurrencyConversion(balance, currency, destinationCurrency)
  const format = (value: number) => intl.formatCurrency(value, { currency })
  // The floor is at least 1, so zero and negative amounts fail even without a known minimum; the
  // message then gets no figure. With a minimum of 50, 49 fails and 50 passes.
  if (amount < Math.max(1, minAmount ?? 1)) {
    return intl.formatMessage(amountLimitMessages.belowMinimum, {
      minAmount: minAmount ? format(minAmount) : undefined,
    })
  }
  if (amount > available)
    return intl.formatMessage(amountLimitMessages.aboveMaximum, { maxAmount: format(available) })
  // The fee counts only here. With 1000 available and in the source, an amount of 990 passes the
  // check above, but a total of 1005 is refused. A source without a balance skips this check.
  const isCovered = !('balance' in source) || total <= source.balance
  return isCovered ? undefined : intl.formatMessage(messages.totalExceedsBalance)
}

/**
 * For an empty field, which describeConversionLimit cannot judge because it needs a number.
 */
export const describeMissingAmount = (intl: IntlObject): string => intl.formatMessage(messages.required)
