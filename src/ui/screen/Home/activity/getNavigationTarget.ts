type ObjectType = 'dispute' | 'payment' | 'subscription' | 'customer' | 'invoice' | 'payout'

/** The kind of detail screen that shows what an event is about, and the param that carries its id. */
export type NavigationTarget = {
  [Type in ObjectType]: { objectType: Type; paramName: `${Type}Id` }
}[ObjectType]

export function getNavigationTarget(eventType: string): NavigationTarget | null {
  // A dispute event begins like a charge event as well.
  if (eventType.startsWith('charge.dispute.')) return { objectType: 'dispute', paramName: 'disputeId' }
  if (eventType.startsWith('charge.') || eventType === 'vigilo.early_fraud_warning.created') {
    return { objectType: 'payment', paramName: 'paymentId' }
  }
  if (eventType.startsWith('customer.subscription.')) {
    return { objectType: 'subscription', paramName: 'subscriptionId' }
  }
  if (eventType === 'customer.created') return { objectType: 'customer', paramName: 'customerId' }
  if (eventType.startsWith('invoice.')) return { objectType: 'invoice', paramName: 'invoiceId' }
  if (eventType.startsWith('payout.')) return { objectType: 'payout', paramName: 'payoutId' }
  return null
}
