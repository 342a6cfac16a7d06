/*
 * Holds the translatable labels for fee and tax lines. Fee labels are looked up by the raw product
 * feature string, so the keys must match the constants in productFeatures exactly; a key that does
 * not match shows the fallback label.
 */
import { message } from '@wisp/intl'

const payoutFee = message({ id: 'money_management_common.fees.payout', defaultMessage: 'Payout fee' })
/**
 * Shared by both stablecoin features, so the label is the same whether the two parts were merged
 * or only one was charged.
 */
const stablecoinFee = message({
  id: 'money_management_common.fees.stablecoin',
  defaultMessage: 'Stablecoin payout fee',
})

/** By the product feature that the fee is for. */
export const feeMessages = {
  VNEXT_OUTBOUND_PAYMENT: payoutFee,
  VNEXT_OUTBOUND_PAYMENT_CROSS_BORDER: message({
    id: 'money_management_common.fees.crossBorder',
    defaultMessage: 'Cross-border fee',
  }),
  VNEXT_OUTBOUND_PAYMENT_FX: message({
    id: 'money_management_common.fees.currencyConversion',
    defaultMessage: 'Currency conversion fee',
  }),
  VNEXT_OUTBOUND_PAYMENT_DOMESTIC_WIRE: message({
    id: 'money_management_common.fees.wire',
    defaultMessage: 'Wire fee',
  }),
  VNEXT_OUTBOUND_PAYMENT_DEBIT_CARD: message({
    id: 'money_management_common.fees.debitCard',
    defaultMessage: 'Debit card fee',
  }),
  VNEXT_OUTBOUND_PAYMENT_INSTANT_TO_BANK: message({
    id: 'money_management_common.fees.instantBankTransfer',
    defaultMessage: 'Instant transfer fee',
  }),
  VNEXT_OUTBOUND_PAYMENT_STABLECOIN_FIXED: stablecoinFee,
  VNEXT_OUTBOUND_PAYMENT_STABLECOIN: stablecoinFee,
  fallback: message({ id: 'money_management_common.fees.fallback', defaultMessage: 'Fee' }),
}

/**
 * The generic label is the same message as the standard payout fee. Formatting the range needs a
 * value for max.
 */
export const feeUiMessages = {
  genericNetworkLabel: payoutFee,
  feeRange: message({ id: 'money_management_common.fees.range', defaultMessage: 'Up to {max}' }),
}

/**
 * The review rows choose singular or plural by the number of fee lines, not of taxes.
 */
export const taxMessages = {
  taxOnFee: message({ id: 'money_management_common.fees.taxOnFee', defaultMessage: 'Tax on fee' }),
  taxOnFees: message({ id: 'money_management_common.fees.taxOnFees', defaultMessage: 'Tax on fees' }),
}
