/** The merchant tabs whose stacks carry the shared detail routes. Other root tabs have none. */
export const tabs = ['balances', 'cards', 'customers', 'home', 'payments', 'search'] as const

export type TabName = (typeof tabs)[number]

/** The stack that a detail screen opens in. */
export type RouteOwner = TabName | 'recentActivity'

const tabNames: ReadonlySet<unknown> = new Set(tabs)
const isTabName = (segment: unknown): segment is TabName => tabNames.has(segment)

export function getRouteOwner(segments: unknown): RouteOwner | null {
  const [group, root, branch, tab] = Array.isArray(segments) ? (segments as unknown[]) : []
  if (group !== '(signedIn)' || root !== '(merchant_root)') return null
  if (branch === 'recentActivity') return branch
  return branch === '(root)' && isTabName(tab) ? tab : null
}
