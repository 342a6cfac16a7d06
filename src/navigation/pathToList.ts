/*
 * Builds a list's path with its route groups written out, under a tab or recent activity; a null
 * owner throws.
 */
import type { RouteOwner } from './routeOwner'

export function pathToList(owner: RouteOwner | null, kind: 'activity' | 'payments'): string {
  if (!owner) throw new Error('Cannot generate a list path for null tab')
  return owner === 'recentActivity'
    ? `/(signedIn)/(merchant_root)/recentActivity/${kind}`
    : `/(signedIn)/(merchant_root)/(root)/${owner}/${kind}`
}
