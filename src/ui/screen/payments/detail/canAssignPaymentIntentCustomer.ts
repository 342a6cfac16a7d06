type PaymentIntent = { id: string; customer: object | null }

/** A customer who was deleted stays the payment's customer: nobody else takes their place. */
export const canAssignPaymentIntentCustomer = (
  paymentIntent: PaymentIntent | null | undefined,
  isAllowed: boolean,
  isWithoutGuest: boolean,
  isBlocked = false,
): boolean =>
  Boolean(paymentIntent?.id.startsWith('pi_')) &&
  paymentIntent?.customer === null &&
  isAllowed &&
  isWithoutGuest &&
  !isBlocked
