/*
 * Lays out the review of a payout as rows: the amount, one row for each fee line, the tax if there
 * is one, the total to pay and what the recipient gets. The fee lines come from feeLineItems, and
 * their taxes are summed and rounded there before they enter the total. Rows carry label keys, not
 * text.
 */
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { type FeeLineItem, sumTaxesAcrossFeeLineItems } from './feeLineItems'

export const REVIEW_PAYOUT_ROW_PAYOUT_AMOUNT = 'payout_amount'
export const REVIEW_PAYOUT_ROW_TAX_ON_FEE = 'tax_on_fee'
export const REVIEW_PAYOUT_ROW_TAX_ON_FEES = 'tax_on_fees'
export const REVIEW_PAYOUT_ROW_YOULL_PAY = 'youll_pay'
export const REVIEW_PAYOUT_ROW_THEYLL_RECEIVE = 'theyll_receive'

export type ReviewPayoutFeeRow = {
  id: string
  labelKey: string
  amount?: MoneyAmount | undefined
  loading?: boolean | undefined
  emphasized: boolean
  networkFeeRange: boolean
}

/**
 * The id doubles as the label key, so renaming one of the row constants also changes which label
 * is looked up.
 */
const fixedRow = (
  id: string,
  amount: MoneyAmount | undefined,
  more?: Partial<ReviewPayoutFeeRow>,
): ReviewPayoutFeeRow => ({ id, labelKey: id, amount, emphasized: false, networkFeeRange: false, ...more })

export function buildReviewPayoutFeeRows(
  payoutAmount: MoneyAmount,
  recipientAmount: MoneyAmount | null | undefined,
  fees: readonly FeeLineItem[],
): ReviewPayoutFeeRow[] {
  const tax = sumTaxesAcrossFeeLineItems(fees)
  const isLoading = fees.some((item) => item.loading)
  // A payout of 1000 with fees of 30 and 20 and a tax of 5 comes to 1055. Placeholders are not
  // counted. Values are added without conversion, so fees and taxes must be in the payout's
  // currency.
  const total = fees.reduce(
    (sum, item) => sum + (item.amount?.value ?? 0),
    payoutAmount.value + (tax?.value ?? 0),
  )
  // The index in a fee row's id keeps two fees with the same label key apart. The total stays
  // undefined while any fee is loading, so no partial sum is shown. Without a recipient amount,
  // the payout amount stands in for it.
  return [
    fixedRow(REVIEW_PAYOUT_ROW_PAYOUT_AMOUNT, payoutAmount),
    ...fees.map((item, index) => ({
      id: `fee-${index}-${item.labelKey}`,
      labelKey: item.labelKey,
      amount: item.amount ?? item.placeholderAmount,
      loading: item.loading,
      emphasized: false,
      networkFeeRange: item.networkFeeRange,
    })),
    ...(tax
      ? [fixedRow(fees.length > 1 ? REVIEW_PAYOUT_ROW_TAX_ON_FEES : REVIEW_PAYOUT_ROW_TAX_ON_FEE, tax)]
      : []),
    fixedRow(
      REVIEW_PAYOUT_ROW_YOULL_PAY,
      isLoading ? undefined : { value: total, currency: payoutAmount.currency },
      { loading: isLoading, emphasized: true, networkFeeRange: fees.some((item) => item.networkFeeRange) },
    ),
    fixedRow(REVIEW_PAYOUT_ROW_THEYLL_RECEIVE, recipientAmount ?? payoutAmount, { emphasized: true }),
  ]
}

/**
 * Null fees give null, but an empty list still gives the amount, total and recipient rows.
 */
export const buildReviewPayoutFeeRowsOrNull = (
  payoutAmount: MoneyAmount,
  destinationAmount: MoneyAmount | null | undefined,
  fees: readonly FeeLineItem[] | null,
): ReviewPayoutFeeRow[] | null => fees && buildReviewPayoutFeeRows(payoutAmount, destinationAmount, fees)
