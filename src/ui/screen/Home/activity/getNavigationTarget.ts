type ObjectType = 'dispute' | 'payment' | 'subscription' | 'customer' | 'invoice' | 'payout'

/** The kind of detail screen that shows an event's object. */
export type NavigationTarget = { objectType: ObjectType }

export function getNavigationTarget(eventType: string): NavigationTarget | null {
  // Checked first: dispute events also start with "charge.".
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
