/** The refund that the user requested. Amounts are in minor units. */
export type RefundIntent = {
  chargeId: string
  paymentIntentId?: string
  amount: number
  /** The amount already refunded before this refund. */
  amountRefunded: number
  currency: string
  paymentMethodType?: string
  reason?: string
}

/** The state of the latest refund, kept until the user acknowledges its outcome. */
export type RefundOperation =
  | { kind: 'submitting'; intent: RefundIntent }
  /** Amount, currency and status are those of the refund that was made, or begun. */
  | { kind: 'succeeded'; intent: RefundIntent; amount: number; currency: string; status: string | null }
  /** `isUnknown`: no response says that it failed, so the money may have gone back. */
  | { kind: 'failed'; intent: RefundIntent; message: string; isUnknown: boolean }
