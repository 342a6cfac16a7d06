import { useState } from 'react'
import { getCurrencyFieldFractionDigitOffset } from '@/money-management/currencyConversion/price/fractionDigits'
import { countHideableDigits } from '@/ui/money/amountDigits'
import useChargeQuery from '../queries/useChargeQuery'
import type { RefundParams } from './refundParams'

/** The amount to refund. Defaults to the full remainder, based on the latest charge from the server. */
export function useRefundAmount({ chargeId, amount: total, amountRefunded, currency }: RefundParams) {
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
    /** The first digit typed replaces the prefilled amount instead of being appended to it. */
    setAmount: (next: number) =>
      setEntered(entered === null ? readFirstKey(remaining, next, currency) : next),
  }
}

/** The digit alone if `next` is `shown` with one more digit, else `next`. A field may hide its last zeros. */
function readFirstKey(shown: number, next: number, currency: string): number {
  const usuallyHidden = -getCurrencyFieldFractionDigitOffset(currency)
  const digit = (next - shown * 10) / 10 ** countHideableDigits(shown, usuallyHidden)
  return Number.isInteger(digit) && digit >= 0 && digit <= 9 ? digit * 10 ** usuallyHidden : next
}

export type RefundAmount = ReturnType<typeof useRefundAmount>
