export type RecentActivityItemType =
  'dispute' | 'charge' | 'customer' | 'invoice' | 'payout' | 'subscription' | 'unknown'

/** What the event is about, for product analytics. */
export function recentActivityItemTypeForEvent(eventType: string): RecentActivityItemType {
  // Checked first: dispute events also start with "charge.".
  if (eventType.startsWith('charge.dispute.')) return 'dispute'
  if (eventType.startsWith('charge.') || eventType.startsWith('vigilo.')) return 'charge'
  if (eventType === 'customer.created') return 'customer'
  if (eventType.startsWith('invoice.')) return 'invoice'
  if (eventType.startsWith('payout.')) return 'payout'
  if (eventType.startsWith('customer.subscription.')) return 'subscription'
  return 'unknown'
}
