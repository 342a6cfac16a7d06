import type { DetailKind } from '../DetailRouteParams'
import { type Href, type RoutePath, uncheckedHref } from '../href'
import { fullPathToDetail, idParam } from '../paths'
import type { RouteOwner } from '../routeOwner'

/** The kinds of detail that a link may open. */
const linkedKinds = [
  'payment',
  'invoice',
  'subscription',
  'dispute',
  'paymentLink',
  'customer',
  'payout',
] as const satisfies readonly DetailKind[]

export type DetailRoot = Extract<RouteOwner, 'payments' | 'customers' | 'balances' | 'search' | 'home'>

/** Rejects anything that a router or server could interpret as a different path. */
const isSafeSegment = (segment: string) => /^[^%\\?#:]+$/.test(segment) && !/^\.\.?$/.test(segment)

/** The href for a deep link's descriptor ("payment/pi_1"), or null if the descriptor is invalid. */
export function getDeepLinkDetailHref(root: DetailRoot, descriptor: string): Href | null {
  const [name, id = '', ...others] = descriptor.split('/')
  const kind = linkedKinds.find((linked) => linked === name)
  if (!kind || others.length > 0 || !isSafeSegment(id)) return null
  const pathname: RoutePath = fullPathToDetail(root, kind)
  return uncheckedHref({ pathname, params: { [idParam(kind)]: id } })
}
