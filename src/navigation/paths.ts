import type { DetailKind, DetailKnowledge } from './DetailRouteParams'
import type { Href } from './href'
import type { RouteOwner } from './routeOwner'

// The builders return their paths as literal types, so the router rejects one that any possible owner lacks.

const recentActivity = '/(signedIn)/(merchant_root)/recentActivity'
const tabRoot = '/(signedIn)/(merchant_root)/(root)'

type PathIn<Owner, Prefix extends string, Path extends string> = Owner extends 'recentActivity'
  ? `${typeof recentActivity}/${Path}`
  : `${Prefix}/${Owner & string}/${Path}`

function pathIn<Owner extends RouteOwner, Prefix extends string, Path extends string>(
  owner: Owner,
  tabPrefix: Prefix,
  path: Path,
) {
  const stack = owner === 'recentActivity' ? recentActivity : `${tabPrefix}/${owner}`
  return `${stack}/${path}` as PathIn<Owner, Prefix, Path>
}

/** The param that takes a detail's id. */
export const idParam = <Kind extends DetailKind>(kind: Kind) => `${kind}Id` as const

type HrefSuffix<Kind extends DetailKind> = { [K in Kind]: `${K}/[${K}Id]` }[Kind]

/** A detail's path below its stack. */
const hrefSuffix = <Kind extends DetailKind>(kind: Kind) => `${kind}/[${idParam(kind)}]` as HrefSuffix<Kind>

export function pathToDetail<Owner extends RouteOwner, Kind extends DetailKind>(
  owner: Owner | null,
  kind: Kind,
) {
  if (!owner) throw new Error('Cannot generate a detail path for null tab')
  return pathIn(owner, '', hrefSuffix(kind))
}

/** The same path with its groups. */
export const fullPathToDetail = <Owner extends RouteOwner, Kind extends DetailKind>(
  owner: Owner,
  kind: Kind,
) => pathIn(owner, tabRoot, hrefSuffix(kind))

/**
 * The full href of a detail whose kind is only known at run time. If the owner's stack has no such detail, it opens in
 * the tab that the kind belongs to.
 */
export function detailHref<Kind extends DetailKind>(
  owner: RouteOwner | null,
  kind: Kind,
  id: string,
  known?: Partial<DetailKnowledge[Kind]>,
): Href {
  const pathname = pathToDetail(getStackWithDetail(owner, kind), kind)
  return { pathname, params: { [idParam(kind)]: id, ...known } } as Href
}

function getStackWithDetail(owner: RouteOwner | null, kind: DetailKind): RouteOwner | null {
  if (kind === 'activity' && owner !== 'cards') return 'balances'
  if (kind === 'paymentLink' && owner === 'recentActivity') return 'payments'
  return owner
}

export function pathToInvoicePayments(owner: RouteOwner | null) {
  if (!owner) throw new Error('Cannot generate an invoice payments path for null tab')
  return pathIn(owner, '', 'invoice/[invoiceId]/payments')
}

type ListKind = 'activity' | 'payments' | 'invoices' | 'subscriptions'

export function pathToList<Owner extends RouteOwner, Kind extends ListKind>(owner: Owner | null, kind: Kind) {
  if (!owner) throw new Error('Cannot generate a list path for null tab')
  return pathIn(owner, tabRoot, kind)
}

const stacksWithSearch = ['home', 'payments', 'search', 'recentActivity'] as const

export function pathToPaymentMethodSearch(owner: RouteOwner | null) {
  if (!owner) throw new Error('Cannot generate a payment method search path for null tab')
  const stack = stacksWithSearch.find((name) => name === owner) ?? 'payments'
  return pathIn(stack, tabRoot, 'paymentMethod/searchPayments/[query]')
}

export function pathToPayoutTransactions(owner: RouteOwner | null) {
  if (!owner) throw new Error('Cannot generate a payout transactions path for null tab')
  return pathIn(owner, '', 'payout/[payoutId]/transactions')
}

const getSegments = (path: string) => (path.split(/[?#]/)[0] ?? '').split('/').filter(Boolean)

/** Compares whole segments: "/cardsettings" does not lie within "/cards". */
export function isPathWithin(path: string, folder: string): boolean {
  const segments = getSegments(path)
  return getSegments(folder).every((segment, index) => segment === segments[index])
}
