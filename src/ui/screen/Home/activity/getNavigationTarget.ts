type ObjectType = 'dispute' | 'payment' | 'subscription' | 'customer' | 'invoice' | 'payout'

/** The kind of detail screen that shows what an event is about, and the param that carries its id. */
export type NavigationTarget = { objectType: ObjectType }

export function getNavigationTarget(eventType: string): NavigationTarget | null {
  // A dispute event begins like a charge event as well.
  if (eventType.startsWith('charge.dispute.')) return { objectType: 'dispute' }
  if (eventType.startsWith('charge.') || eventType === 'vigilo.early_fraud_warning.created') {
    return { objectType: 'payment' }
  }
  if (eventType.startsWith('customer.subscription.')) {
    return { objectType: 'subscription' }
  }
  if (eventType === 'customer.created') return { objectType: 'customer' }
  if (eventType.startsWith('invoice.')) return { objectType: 'invoice' }
  if (eventType.startsWith('payout.')) return { objectType: 'payout' }
  return null
}
