/*
 * Turns a payout's amount, network and countries into the fee rows for review, together with the
 * estimate's error and a way to retry. It settles which amount the recipient is taken to receive,
 * asks for the estimate with both amounts, then builds the rows from the returned fees and the
 * same two amounts.
 */
import type { ApolloError } from '@wisp/data'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import { buildReviewPayoutFeeRowsOrNull, type ReviewPayoutFeeRow } from './reviewPayoutFeeRows'
import { useSendFlowFeeEstimate } from './useSendFlowFeeEstimate'

export type ReviewPayoutFees = {
  /** Null when there is no estimate to show. */
  rows: ReviewPayoutFeeRow[] | null
  error: ApolloError | null
  retry: () => void
}

type Options = {
  /** With the right to estimate fees. Without one there are no rows. */
  token: CapabilityToken | null | undefined
  amount: MoneyAmount
  network: string
  merchantCountry: string | null
  destinationAmount?: MoneyAmount | undefined
  internationalSendEnabled?: boolean
  crossBorderPayoutEnabled?: boolean
  recipientCountry?: string | null
}

export function useCalculateFeeRows({
  token,
  amount,
  network,
  merchantCountry,
  destinationAmount,
  internationalSendEnabled = false,
  crossBorderPayoutEnabled = false,
  recipientCountry = null,
}: Options): ReviewPayoutFees {
  // The destination amount counts only while international sending is enabled. Otherwise, or when
  // there is none, the source amount stands in, so both sides have the same value and currency.
  const receivedAmount = (internationalSendEnabled && destinationAmount) || amount
  const { fees, feesError, retryFeeEstimate } = useSendFlowFeeEstimate({
    token,
    methods: [network],
    sourceAmount: amount,
    destinationAmount: receivedAmount,
    sourceCountry: merchantCountry,
    recipientCountry,
    sendFlowType: 'default',
    crossBorderPayoutEnabled,
  })
  return {
    rows: buildReviewPayoutFeeRowsOrNull(amount, receivedAmount, fees),
    error: feesError,
    retry: retryFeeEstimate,
  }
}
