import { type Href, type RoutePath, uncheckedHref } from '../href'
import type { RouteOwner } from '../routeOwner'

/** Detail routes relative to a tab's root, by kind. */
const detailRoutes = {
  payment: { hrefSuffix: 'payment/[paymentId]', idParam: 'paymentId' },
  invoice: { hrefSuffix: 'invoice/[invoiceId]', idParam: 'invoiceId' },
  subscription: { hrefSuffix: 'subscription/[subscriptionId]', idParam: 'subscriptionId' },
  dispute: { hrefSuffix: 'dispute/[disputeId]', idParam: 'disputeId' },
  paymentLink: { hrefSuffix: 'paymentLink/[paymentLinkId]', idParam: 'paymentLinkId' },
  customer: { hrefSuffix: 'customer/[customerId]', idParam: 'customerId' },
  payout: { hrefSuffix: 'payout/[payoutId]', idParam: 'payoutId' },
} as const

export type DetailRoot = Extract<RouteOwner, 'payments' | 'customers' | 'balances' | 'search' | 'home'>

/** Rejects anything that a router or server could interpret as a different path. */
const isSafeSegment = (segment: string) => /^[^%\\?#:]+$/.test(segment) && !/^\.\.?$/.test(segment)

/** The href for a deep link's descriptor ("payment/pi_1"), or null if the descriptor is invalid. */
export function getDeepLinkDetailHref(root: DetailRoot, descriptor: string): Href | null {
  const [kind = '', id = '', ...others] = descriptor.split('/')
  if (others.length > 0 || !isSafeSegment(id) || !Object.hasOwn(detailRoutes, kind)) return null
  const { hrefSuffix, idParam } = detailRoutes[kind as keyof typeof detailRoutes]
  const pathname = `/(signedIn)/(merchant_root)/(root)/${root}/${hrefSuffix}` as const satisfies RoutePath
  return uncheckedHref({ pathname, params: { [idParam]: id } })
}
