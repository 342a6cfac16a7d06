/** What a person asked to give back. Amounts are minor units. */
export type RefundIntent = {
  chargeId: string
  paymentIntentId?: string
  amount: number
  /** What had gone back before. */
  amountRefunded: number
  currency: string
  paymentMethodType?: string
  reason?: string
}

/** How the refund is doing that was asked for last, until the person has taken note of its end. */
export type RefundOperation =
  | { kind: 'submitting'; intent: RefundIntent }
  /** Amount and currency are those of the refund that was made. */
  | { kind: 'succeeded'; intent: RefundIntent; amount: number; currency: string }
  | { kind: 'failed'; intent: RefundIntent; message: string }
