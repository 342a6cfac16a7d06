import { useState } from 'react'
import useChargeQuery from '../queries/useChargeQuery'
import type { RefundParams } from './refundParams'

/** The amount to refund. Defaults to the full remainder, based on the latest charge from the server. */
export function useRefundAmount({ chargeId, amount: total, amountRefunded }: RefundParams) {
  const [entered, setEntered] = useState<number | null>(null)
  const { data } = useChargeQuery({
    variables: { input: { charge: chargeId } },
    fetchPolicy: 'cache-and-network',
    component: 'RefundScreen',
  })
  const refunded = Math.max(amountRefunded, data?.v1ChargesCharge?.amountRefunded ?? 0)
  const remaining = Math.max(0, total - refunded)
  const amount = entered ?? remaining

  return {
    amount,
    refunded,
    remaining,
    isTooHigh: amount > remaining,
    isValid: Number.isSafeInteger(amount) && amount > 0 && amount <= remaining,
    isPrefilled: entered === null,
    setAmount: setEntered,
  }
}

export type RefundAmount = ReturnType<typeof useRefundAmount>
