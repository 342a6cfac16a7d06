/*
 * Chooses the label that a transaction is shown with. The table maps a category to its message,
 * and its keys also serve as the options of the list's type filter, so an entry added here can be
 * filtered by as well. A plain lookup goes by category alone. The effective label first checks
 * whether a fee is really revenue share, and falls back to that lookup when it is not.
 */
import { message, type MessageDescriptor } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

/** By the value of the reports' `category` column. */
export const transactionCategoryMessages = {
  adjustment: message({
    id: 'money_management_common.transactions.category.adjustment',
    defaultMessage: 'Adjustment',
  }),
  card_spend: message({
    id: 'money_management_common.transactions.category.cardSpend',
    defaultMessage: 'Card spend',
  }),
  charge: message({ id: 'money_management_common.transactions.category.charge', defaultMessage: 'Payment' }),
  crypto_investment_deposit: message({
    id: 'money_management_common.transactions.category.cryptoInvestmentDeposit',
    defaultMessage: 'Vault deposit',
  }),
  crypto_investment_withdrawal: message({
    id: 'money_management_common.transactions.category.cryptoInvestmentWithdrawal',
    defaultMessage: 'Vault withdrawal',
  }),
  currency_conversion: message({
    id: 'money_management_common.transactions.category.currencyConversion',
    defaultMessage: 'Currency conversion',
  }),
  debit_dispute: message({
    id: 'money_management_common.transactions.category.debitDispute',
    defaultMessage: 'Disputed debit',
  }),
  dispute: message({
    id: 'money_management_common.transactions.category.dispute',
    defaultMessage: 'Dispute',
  }),
  earned_credit: message({
    id: 'money_management_common.transactions.category.earnedCredit',
    defaultMessage: 'Interest',
  }),
  inbound_transfer: message({
    id: 'money_management_common.transactions.category.inboundTransfer',
    defaultMessage: 'Inbound transfer',
  }),
  outbound_payment: message({
    id: 'money_management_common.transactions.category.outboundPayment',
    defaultMessage: 'Outbound payment',
  }),
  outbound_transfer: message({
    id: 'money_management_common.transactions.category.outboundTransfer',
    defaultMessage: 'Outbound transfer',
  }),
  payout: message({ id: 'money_management_common.transactions.category.payout', defaultMessage: 'Payout' }),
  received_credit: message({
    id: 'money_management_common.transactions.category.receivedCredit',
    defaultMessage: 'Received credit',
  }),
  received_debit: message({
    id: 'money_management_common.transactions.category.receivedDebit',
    defaultMessage: 'Received debit',
  }),
  refund: message({ id: 'money_management_common.transactions.category.refund', defaultMessage: 'Refund' }),
  revenue_share: message({
    id: 'money_management_common.transactions.category.revenueShare',
    defaultMessage: 'Revenue share',
  }),
  tax_fund: message({
    id: 'money_management_common.transactions.category.taxFund',
    defaultMessage: 'Tax funds',
  }),
  topup: message({ id: 'money_management_common.transactions.category.topup', defaultMessage: 'Top-up' }),
  zorvak_fee: message({
    id: 'money_management_common.transactions.category.zorvakFee',
    defaultMessage: 'Zorvak fee',
  }),
}

/**
 * Takes an absent category as well, so callers need no check of their own; isUnknownCategory
 * counts a falsy result as having no label.
 */
export const getTransactionCategoryLabel = (category: string | null | undefined) =>
  lookUp<MessageDescriptor>(transactionCategoryMessages, category)

export const isUnknownCategory = (category: string | null | undefined) =>
  !getTransactionCategoryLabel(category)

/**
 * Just the fields that the revenue share check reads. They may be missing or null, and then the
 * check fails and the label follows the category.
 */
type Transaction = {
  category?: string | null
  flow?: { type?: string | null } | null
  /**
   * The sign matters: a positive value is money paid to the business. Number turns null into 0 and
   * a missing value into NaN, and neither is above 0.
   */
  amount?: { value?: number | null } | null
  description?: string | null
}

/**
 * Matched with case, anywhere in the description, so text around a mark does no harm but a change
 * in its spelling does.
 */
const revenueShareMarks = ['Administrative Facilitation Fee', 'V2 Aff Rewards']

/** Revenue share is booked as a fee that is paid to the business; only its description tells it from a fee refund. */
export const isAffRevenueShare = ({ category, flow, amount, description }: Transaction): boolean =>
  category === 'zorvak_fee' &&
  flow?.type === 'fee_transaction' &&
  Number(amount?.value) > 0 &&
  revenueShareMarks.some((mark) => description?.includes(mark))

/**
 * The check has to come before the lookup, because zorvak_fee has a label of its own that would
 * win. A zorvak_fee with flow type fee_transaction, value 250 and description "V2 Aff Rewards May"
 * gives "Revenue share"; with value -250 it gives "Zorvak fee".
 */
export const getEffectiveTransactionCategoryLabel = (transaction: Transaction) =>
  isAffRevenueShare(transaction)
    ? transactionCategoryMessages.revenue_share
    : getTransactionCategoryLabel(transaction.category)
