import { type Href, type RoutePath, uncheckedHref } from '../href'
import type { RouteOwner } from '../routeOwner'

/** Below a tab's root, by the kind of the thing. */
const detailRoutes = {
  payment: { hrefSuffix: 'payment/[paymentId]', idParam: 'paymentId' },
  invoice: { hrefSuffix: 'invoice/[invoiceId]', idParam: 'invoiceId' },
  subscription: { hrefSuffix: 'subscription/[subscriptionId]', idParam: 'subscriptionId' },
  dispute: { hrefSuffix: 'dispute/[disputeId]', idParam: 'disputeId' },
  paymentLink: { hrefSuffix: 'paymentLink/[paymentLinkId]', idParam: 'paymentLinkId' },
  customer: { hrefSuffix: 'customer/[customerId]', idParam: 'customerId' },
  payout: { hrefSuffix: 'payout/[payoutId]', idParam: 'payoutId' },
} as const

type DetailRoot = Extract<RouteOwner, 'payments' | 'customers' | 'balances' | 'search' | 'home'>

/** Nothing that a router or a server could read as another path. */
const isSafeSegment = (segment: string) => /^[^%\\?#:]+$/.test(segment) && !/^\.\.?$/.test(segment)

/** The screen that a link from outside asks for ("payment/pi_1"), or null when the text is anything else. */
export function getDeepLinkDetailHref(root: DetailRoot, descriptor: string): Href | null {
  const [kind = '', id = '', ...others] = descriptor.split('/')
  if (others.length > 0 || !isSafeSegment(id) || !Object.hasOwn(detailRoutes, kind)) return null
  const { hrefSuffix, idParam } = detailRoutes[kind as keyof typeof detailRoutes]
  const pathname = `/(signedIn)/(merchant_root)/(root)/${root}/${hrefSuffix}` as const satisfies RoutePath
  return uncheckedHref({ pathname, params: { [idParam]: id } })
}
