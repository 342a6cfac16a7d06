/*
 * Builds the path of an invoice's payments in the owner's stack, leaving `[invoiceId]` for the
 * params to fill; a null owner throws.
 */
import type { RouteOwner } from './routeOwner'

export function pathToInvoicePayments(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate an invoice payments path for null tab')
  const payments = 'invoice/[invoiceId]/payments'
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${payments}`
    : `/${owner}/${payments}`
}
