/*
 * Builds the path of a payout's transactions in the owner's stack, leaving `[payoutId]` for the
 * params to fill; a null owner throws.
 */
import type { RouteOwner } from './routeOwner'

export function pathToPayoutTransactions(owner: RouteOwner | null): string {
  if (!owner) throw new Error('Cannot generate a payout transactions path for null tab')
  const transactions = 'payout/[payoutId]/transactions'
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${transactions}`
    : `/${owner}/${transactions}`
}
