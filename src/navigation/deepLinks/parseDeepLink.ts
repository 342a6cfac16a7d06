/*
 * Turns a URL into the account it is for, the screen to show and the query to pass along.
 * `parseDeepLink` reduces the URL to a path, takes the account, a leading `test` and the widget's
 * source off it, and then chooses a rule by the first segment that is left. That order matters,
 * because the rules expect the page's name in front. Between the steps the path travels as a
 * string, which is split and rebuilt each time. No state is kept, and a path without a rule gives
 * a target of nulls.
 */
import Constants from 'expo-constants'
import { lookUp } from '@/utils/lookUp'
import { MERCHANT_HOME_PATH } from '../homeHref'
import type { RoutePath } from '../href'
import type { DeepLinkTargetPath, ParsedDeepLink } from './ParsedDeepLink'

export const linkRoutes = {
  home: MERCHANT_HOME_PATH,
  payments: '/(signedIn)/(merchant_root)/(root)/payments',
  customers: '/(signedIn)/(merchant_root)/(root)/customers',
  balances: '/(signedIn)/(merchant_root)/(root)/balances',
  search: '/(signedIn)/(merchant_root)/(root)/search',
  activation: '/(signedIn)/(merchant_root)/activation',
  createPayment: '/(signedIn)/(merchant_root)/createPayment',
  createPaymentLink: '/(signedIn)/(merchant_root)/createPaymentLink',
  customerForm: '/(signedIn)/(merchant_root)/customerForm',
  createPayout: '/(signedIn)/(merchant_root)/createPayout',
  fundryOffer: '/(signedIn)/(merchant_root)/fundryOffer',
  settings: '/(signedIn)/settings',
} as const satisfies Record<string, RoutePath>

/** Route params that no link may set. */
const reservedKeys = [
  // They tell a tab what to open.
  'deepLinkDetail',
  'deepLinkSection',
  'deepLinkModal',
  'deepLinkTab',
  'offerUrl',
  'offerAmount',
  'offerCurrency',
  // They steer the navigator.
  'screen',
  'params',
  'initial',
  'state',
  // The activation screen would show it as the user's address.
  'email',
]

/** Never throws. Text that is no URL is read as a path; the host of a web link is not examined. */
export function parseDeepLink(originalUrl: string): ParsedDeepLink {
  const { path, targetAccountToken, source } = extractAccountToken(normalizeUrl(originalUrl))
  return { targetPath: rewriteDeepLinkPath(path), targetAccountToken, originalUrl, ...(source && { source }) }
}

/** The URL's path with its query. In an app link the host is the first segment. */
export function normalizeUrl(url: string): string {
  // The configured scheme may be a single string or a list; `flat` covers both, and the first one
  // counts.
  const scheme = [Constants.expoConfig?.scheme].flat()[0] ?? 'zorvak'
  try {
    // The base lets a bare path such as `/payments/pi_1` parse too. Only the path and query are
    // kept, so a fragment such as `#top` is lost.
    const { protocol, host, pathname, search } = new URL(url, `${scheme}://`)
    return `${protocol === `${scheme}:` && host ? `/${host}` : ''}${pathname}${search}`
  } catch {
    return url
  }
}

function splitPath(pathWithQuery: string) {
  // Anything after a second `?` is discarded. Segments stay percent-encoded, so `pi%2F1` remains
  // one segment, whereas the query is decoded.
  const [path = '', query = ''] = pathWithQuery.split('?')
  return { path, segments: path.split('/').filter(Boolean), query: new URLSearchParams(query) }
}

/** Appends a query string to a route that may already have one. */
export function addQuery(route: string, queryString: string | undefined): string {
  return queryString ? `${route}${route.includes('?') ? '&' : '?'}${queryString}` : route
}

/**
 * Deletes by decoded name and removes repeated params as well, so spelling a key differently does
 * not keep it. The query that remains is encoded anew.
 */
export function withoutReservedKeys(pathWithQuery: string): string {
  const { path, query } = splitPath(pathWithQuery)
  for (const key of reservedKeys) query.delete(key)
  return addQuery(path, query.toString())
}

export function extractAccountToken(pathWithQuery: string) {
  const { segments, query } = splitPath(pathWithQuery)
  // `shift` also removes the account from the path, which puts a following `test` in front for the
  // next line: `/acct_A/test/invoices` ends as `/invoices`. The reverse order, `/test/acct_A`,
  // yields no account.
  const accountInPath = segments[0]?.startsWith('acct_') ? segments.shift() : undefined
  if (segments[0] === 'test') segments.shift()

  // `||` rather than `??`, because an empty `account=` must count as absent.
  const accountInQuery = query.get('account') || query.get('targetAccountToken')
  if (accountInQuery) {
    query.delete('account')
    query.delete('targetAccountToken')
  }
  // Any other source, such as `push`, stays in the query as an ordinary param.
  const source = query.get('source') === 'today_widget' ? ('today_widget' as const) : undefined
  if (source) query.delete('source')

  const path = addQuery(`/${segments.join('/')}`, query.toString())
  return { path, targetAccountToken: accountInQuery || accountInPath || null, source }
}

type Target = Omit<DeepLinkTargetPath, 'queryString'>

/**
 * Without an id there is no detail, and the link opens just the list.
 */
const list = (listPath: string, kind?: string, id?: string): Target => ({
  listPath,
  detailPath: kind && id ? `${kind}/${id}` : null,
})
/**
 * A modal's target names home as its list, so its `listPath` is not null and the link counts as
 * one that can be opened.
 */
const modal = (modalPath: string): Target => ({ ...list(linkRoutes.home), modalPath })
/**
 * `/payments/overview` means the list itself, so `overview` must not be taken for an id.
 */
const unlessOverview = (id?: string) => (id === 'overview' ? undefined : id)
const payment = (id?: string) => list(linkRoutes.payments, 'payment', unlessOverview(id))
const payout = (id?: string) => list(linkRoutes.balances, 'payout', unlessOverview(id))

/** By the first segment of a web path; each rule receives the next two. */
const rewriteRules: Record<string, (second?: string, third?: string) => Target | undefined> = {
  // This route brings its own query, so whoever adds the link's `amount=100` has to join it with
  // `&`, as `addQuery` does.
  payments: (id) => (id === 'create' ? modal(`${linkRoutes.createPayment}?source=deep_link`) : payment(id)),
  charges: payment,
  invoices: (id) => ({ ...list(linkRoutes.payments, 'invoice', id), section: 'invoices' }),
  subscriptions: (id) => ({ ...list(linkRoutes.payments, 'subscription', id), section: 'subscriptions' }),
  disputes: (id) => list(linkRoutes.payments, 'dispute', id),
  'payment-links': (id) =>
    id === 'create'
      ? modal(linkRoutes.createPaymentLink)
      : { ...list(linkRoutes.payments, 'paymentLink', id), section: 'paymentLinks' },
  customers: (id) =>
    id === 'create' ? modal(linkRoutes.customerForm) : list(linkRoutes.customers, 'customer', id),
  balance: () => list(linkRoutes.balances),
  balances: () => list(linkRoutes.balances),
  payouts: (id) => (id === 'create' ? modal(linkRoutes.createPayout) : payout(id)),
  transfers: payout,
  settings: () => modal(linkRoutes.settings),
  search: () => list(linkRoutes.search),
  confirm_email: () => list(linkRoutes.activation),
  confirm_email_mobile: () => list(linkRoutes.activation),
  // Needs both the page and an id; `/plexa/payouts/po_1` matches no target.
  plexa: (page, id) => (page === 'transfers' && id ? list(linkRoutes.balances, 'payout', id) : undefined),
}

/** Maps a path of the web Tillbook to the app's routes. */
export function rewriteDeepLinkPath(pathWithQuery: string): DeepLinkTargetPath {
  const { segments, query } = splitPath(withoutReservedKeys(pathWithQuery))
  // `parseDeepLink` has already removed one `test`; this handles a path that still starts with
  // another.
  const [first = '', second, third] = segments[0] === 'test' ? segments.slice(1) : segments
  const target = lookUp(rewriteRules, first)?.(second, third)
  // Reached when the segment has no rule and when its rule returns undefined. The query is dropped
  // along with the rest.
  if (!target) return { listPath: null, detailPath: null }
  const queryString = query.toString()
  return queryString ? { ...target, queryString } : target
}
