/*
 * Builds the path of a payment method search, sending tabs outside `tabsWithSearch` to payments.
 */
import type { RouteOwner } from './routeOwner'

const tabsWithSearch: readonly RouteOwner[] = ['home', 'payments', 'search']

export function pathToPaymentMethodSearch(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate a payment method search path for null tab')
  const search = 'paymentMethod/searchPayments/[query]'
  // This must come before the tab lookup, whose fallback would turn recent activity into payments.
  if (owner === 'recentActivity') return `/(signedIn)/(merchant_root)/recentActivity/${search}`
  const tab = tabsWithSearch.includes(owner) ? owner : 'payments'
  return `/(signedIn)/(merchant_root)/(root)/${tab}/${search}`
}
