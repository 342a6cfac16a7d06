import type { DetailKind } from './DetailRouteParams'
import type { RouteOwner } from './routeOwner'

/** The id goes into the params, under the kind's name followed by "Id". */
export function pathToDetail(owner: RouteOwner | null, kind: DetailKind): string {
  if (!owner) throw new Error('Cannot generate a detail path for null tab')
  const detail = `${kind}/[${kind}Id]`
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${detail}`
    : `/${owner}/${detail}`
}

export function pathToInvoicePayments(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate an invoice payments path for null tab')
  const payments = 'invoice/[invoiceId]/payments'
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${payments}`
    : `/${owner}/${payments}`
}

export function pathToList(owner: RouteOwner | null, kind: 'activity' | 'payments'): string {
  if (!owner) throw new Error('Cannot generate a list path for null tab')
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${kind}`
    : `/(signedIn)/(merchant_root)/(root)/${owner}/${kind}`
}

const tabsWithSearch: readonly RouteOwner[] = ['home', 'payments', 'search']

export function pathToPaymentMethodSearch(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate a payment method search path for null tab')
  const search = 'paymentMethod/searchPayments/[query]'
  if (owner === 'recentActivity') return `/(signedIn)/(merchant_root)/recentActivity/${search}`
  const tab = tabsWithSearch.includes(owner) ? owner : 'payments'
  return `/(signedIn)/(merchant_root)/(root)/${tab}/${search}`
}

export function pathToPayoutTransactions(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate a payout transactions path for null tab')
  const transactions = 'payout/[payoutId]/transactions'
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${transactions}`
    : `/${owner}/${transactions}`
}

const getSegments = (path: string) => (path.split(/[?#]/)[0] ?? '').split('/').filter(Boolean)

/** Compares whole segments: "/cardsettings" does not lie within "/cards". */
export function isPathWithin(path: string, folder: string): boolean {
  const segments = getSegments(path)
  return getSegments(folder).every((segment, index) => segment === segments[index])
}
