/*
 * Combines two sources into the details of one transaction: the transaction read by its id and,
 * for a refund or a dispute, the record that names the payment behind it. The linked payment is
 * decisive, because its error or loading state ends the render early. The transaction read is not:
 * a result can be "success" while that read is still running or has failed. Details start as
 * nulls, and the flow and the transaction's values are then laid over them.
 */
import { checkPermissions } from '@wisp/data'
import { toMinorUnits } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { lookUp } from '@/utils/lookUp'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { getDelayedAvailability } from '../../balances/getDelayedAvailability'
import { isFirstLoad } from '../../core/isFirstLoad'
import useRetrieveDisputeQuery from './useRetrieveDisputeQuery'
import useRetrieveRefundQuery from './useRetrieveRefundQuery'
import useRetrieveTransactionQuery from './useRetrieveTransactionQuery'
import type { RetrieveTransactionQuery } from './useRetrieveTransactionQuery.generated'

export type TransactionFeeEntry = {
  id: string
  productFeature: string | null
  amount: MoneyAmount | null
  /** In minor units, not rounded. */
  tax: MoneyAmount | null
}

export type TransactionDetailsOverlayResult = {
  status: 'loading' | 'error' | 'success'
  /** For a refund or a dispute, the id of its payment. */
  flowId: string | null
  /**
   * Null together with `flowId`: the two are passed on as a pair or not at all.
   */
  flowType: string | null
  expectedDeliveryDate: string | null
  expectedDeliveryDateLoading: boolean
  receiptUrl: string | null
  feeEntries: TransactionFeeEntry[] | null
  feesError: Error | null
  error: Error | null
  onClose: () => void
}

export type TransactionDetailsOverlayHeadlessProps = {
  token: CapabilityToken | null | undefined
  transactionId?: string
  flowId?: string | null
  flowType?: string | null
  /** Also reads the fees of an outbound payment. */
  includeFees?: boolean
  onClose: () => void
  children: (result: TransactionDetailsOverlayResult) => ReactNode
}

const component = 'TransactionDetailsOverlayHeadless'

/**
 * The base of each result, so a branch names only the values it knows.
 */
const noDetails = {
  flowId: null,
  flowType: null,
  expectedDeliveryDate: null,
  expectedDeliveryDateLoading: false,
  receiptUrl: null,
  feeEntries: null,
  feesError: null,
  error: null,
}

/** Loads what a transaction's row lacks. A failure of the transaction itself only leaves its values null. */
export function TransactionDetailsOverlayHeadless({
  token,
  transactionId,
  flowId,
  flowType,
  includeFees = false,
  onClose,
  children,
}: TransactionDetailsOverlayHeadlessProps) {
  // A falsy token here, or a missing `transactionId`, skips the read. The overlay can still
  // succeed from `flowId` and `flowType` alone.
  const readToken = checkPermissions(token, { Query_v2RetrieveTransaction: true })
  const transaction = useRetrieveTransactionQuery(
    readToken && transactionId
      ? { token: readToken, variables: { id: transactionId, includeFees }, component }
      : { skip: true, component },
  )
  // Must stay above the returns below, since hooks have to run in the same order on each render.
  const payment = useLinkedPayment(flowId, flowType)
  const empty = { ...noDetails, onClose }

  if (payment.error) return children({ ...empty, status: 'error', error: payment.error })
  if (payment.loading) return children({ ...empty, status: 'loading' })
  // The payment's id replaces the given one, but the type stays: refund "re_1" paid by "pi_1"
  // gives `flowId` "pi_1" with `flowType` "refund". If no payment id was found, the given id is
  // kept.
  const flow = flowId && flowType ? { flowId: payment.id ?? flowId, flowType } : undefined
  // A `transactionId` is enough by itself; the flow is then null in the result. Only when both are
  // lacking is there nothing to show.
  if (!flow && !transactionId) {
    const error = new Error(
      `Missing flowId or flowType in ${component}: flowId=${flowId}, flowType=${flowType}`,
    )
    return children({ ...empty, status: 'error', error })
  }
  const record = transaction.data?.v2RetrieveTransaction
  // Later spreads win. A missing record spreads nothing and leaves the nulls of `empty`. The
  // transaction's error surfaces only as `feesError`, and only if fees were asked for on an
  // outbound payment.
  return children({
    ...empty,
    ...flow,
    ...(record && readTransaction(record, flowType)),
    status: 'success',
    expectedDeliveryDateLoading: isFirstLoad(transaction),
    feesError: (includeFees && flowType === 'outbound_payment' && transaction.error) || null,
  })
}

/**
 * Calls both query hooks on each render but lets at most one send a request, as `flowType` cannot
 * match both. A missing `flowId` skips both.
 */
function useLinkedPayment(flowId: string | null | undefined, flowType: string | null | undefined) {
  const id = flowId ?? ''
  const refunds = useRetrieveRefundQuery({
    variables: { refund: id },
    skip: !id || flowType !== 'refund',
    component,
  })
  const disputes = useRetrieveDisputeQuery({
    variables: { dispute: id },
    skip: !id || flowType !== 'dispute',
    component,
  })
  const refund = refunds.data?.v1RefundsRefund
  const disputed = disputes.data?.v1DisputesDispute?.charge
  // Prefers the payment intent to the charge. A dispute whose charge "ch_1" has payment intent
  // "pi_1" gives "pi_1"; without the intent it gives "ch_1". With no data the id is undefined, and
  // the caller falls back to its own.
  return {
    id: (refund?.payment_intent ?? refund?.charge ?? disputed?.payment_intent ?? disputed)?.id,
    loading: refunds.loading || disputes.loading,
    error: refunds.error ?? disputes.error,
  }
}

type Transaction = NonNullable<RetrieveTransactionQuery['v2RetrieveTransaction']>
type OutboundPayment = NonNullable<NonNullable<Transaction['flow']>['outboundPayment']>
type FeeEntry = NonNullable<NonNullable<OutboundPayment['feeDetails']>['feeEntries']>[number]

/**
 * Maps a flow type to its alias in RetrieveTransactionQuery. A new entry needs the same alias,
 * with `receiptUrl`, in that query. Refunds and disputes have no entry and so no receipt from
 * here.
 */
const flowFields = {
  outbound_transfer: 'outboundTransfer',
  outbound_payment: 'outboundPayment',
  received_credit: 'receivedCredit',
  received_debit: 'receivedDebit',
  inbound_transfer: 'inboundTransfer',
} as const

function readTransaction(transaction: Transaction, flowType: string | null | undefined) {
  const { flow } = transaction
  const field = lookUp(flowFields, flowType)
  // The query includes fee details only when `includeFees` is true. An empty list becomes null
  // below, so callers have one value for "no fees".
  const fees = flow?.outboundPayment?.feeDetails?.feeEntries
  return {
    expectedDeliveryDate: getDelayedAvailability([transaction]).estimatedAvailabilityDate,
    receiptUrl: (field && flow?.[field]?.receiptUrl) ?? null,
    feeEntries: fees?.length ? fees.map(normalizeFeeEntry) : null,
  }
}

function normalizeFeeEntry({ id, productFeature, fee, tax }: FeeEntry): TransactionFeeEntry {
  // A missing amount parses to NaN, which the finite check below turns into a null tax, as does a
  // missing currency. A tax of "0" is finite and is kept as a zero amount.
  const major = Number.parseFloat(tax?.amount ?? '')
  const currency = tax?.currency
  return {
    id,
    productFeature,
    amount: fee?.fee ?? null,
    tax: currency && Number.isFinite(major) ? { value: toMinorUnits(major, currency), currency } : null,
  }
}
