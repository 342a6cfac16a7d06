let lastPaymentAt = -Infinity

/** Call it after a payment or a refund: charts that end before it must move their end to count it. */
export function notePayment(): void {
  lastPaymentAt = Date.now()
}

export const hasPaymentSince = (date: Date): boolean => lastPaymentAt >= Number(date)
