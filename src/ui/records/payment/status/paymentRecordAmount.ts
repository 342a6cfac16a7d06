import type { PaymentRecord } from '../queries/paymentTypes'

/** Until money has moved, a record has only its requested amount. */
const amountOf = ({ amount, amountRequested }: PaymentRecord) =>
  amount?.value == null ? amountRequested : amount

export const getPaymentRecordAmount = (record: PaymentRecord) => amountOf(record)?.value
export const getPaymentRecordCurrency = (record: PaymentRecord) => amountOf(record)?.currency
