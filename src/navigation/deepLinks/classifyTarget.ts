/*
 * Decides what a parsed deep link opens, without navigating itself. `classifyTarget` looks for an
 * email confirmation first and passes links without a list path to `classifyUnlisted`, which
 * handles offers, links that name just an account, the widget's link and pages for the browser.
 * For the rest it builds an href from the list, detail, section and modal in the target path.
 * `classifyTargetForNewUI` starts from that result and moves payment and customer links to the
 * search tab.
 */
import { isTrustedWebViewUrl } from '@/transport/http/isTrustedWebViewUrl'
import { isWebUrl } from '@/utils/urls'
import type { ParsedDeepLink } from './ParsedDeepLink'
import { addQuery, extractAccountToken, linkRoutes, normalizeUrl } from './parseDeepLink'
import { isBarePath, isSupportedUrl, segmentsOf, toFullUrl } from './urlDiagnostics'

export type DeepLinkHref = string | { pathname: string; params: Record<string, string | undefined> }

export type TargetClassification =
  | { kind: 'email_verification'; token: string }
  | { kind: 'unrecognized' }
  /** The screen exists, but not for a cardholder-only user. */
  | { kind: 'unavailable' }
  | { kind: 'path'; href: DeepLinkHref }
  /** A page of ours that the app has no screen for. */
  | { kind: 'web_page'; url: string }

/** The modals that a link opens by itself, without a tab underneath. */
export const DIRECTLY_OPENED_MODALS: Record<'merchant' | 'cardholder', readonly string[]> = {
  merchant: [linkRoutes.createPayout],
  cardholder: [linkRoutes.settings],
}

/**
 * Modals are compared in this form because their query varies from link to link.
 */
export const modalPathWithoutQuery = (path: string): string => path.split('?')[0] ?? ''

/**
 * Looks through the lists of both audiences, whereas `classifyTarget` consults only the one for
 * the current user.
 */
export const isDirectlyOpenedModalPath = (path: string): boolean =>
  Object.values(DIRECTLY_OPENED_MODALS).flat().includes(modalPathWithoutQuery(path))

const confirmationNames = ['confirm_email', 'confirm_email_mobile']

export function extractEmailVerificationToken(url: string): string | null {
  try {
    const { protocol, host, pathname, searchParams } = new URL(url, 'zorvak://')
    const name = (protocol === 'zorvak:' && host) || pathname.replace(/^\//, '')
    return confirmationNames.includes(name) ? searchParams.get('t') : null
  } catch {
    return null
  }
}

/** Whether the link's first segment, accounts aside, is "test". */
export function extractTestMode(url: string | undefined): boolean {
  const fullUrl = toFullUrl(url ?? '')
  if (!URL.canParse(fullUrl)) return false
  // `/acct_1/test/payments` gives true because the account is skipped; `/acct_1/payments/test`
  // gives false because `payments` comes first.
  return segmentsOf(new URL(fullUrl)).find((segment) => !segment.startsWith('acct_')) === 'test'
}

/** The mode that the link is meant for. A bare path and the widget's link name none. */
export function getTargetTestMode({ originalUrl, source }: ParsedDeepLink): boolean | undefined {
  if (source === 'today_widget') return undefined
  // Must precede the check for a bare path: `/acct_1/test/payments` is one, yet it does name a
  // mode.
  if (extractTestMode(originalUrl)) return true
  return !isBarePath(originalUrl) && URL.canParse(originalUrl) ? false : undefined
}

/** A link to a financing offer: "/b/<account>?destination=/fundry" on a site of ours. */
export function readOfferLink(url: string) {
  const offerUrl = toFullUrl(url)
  // Checked before any part is read, so a link on another site gives null even if its path and
  // query fit.
  if (!isTrustedWebViewUrl(offerUrl)) return null
  const { pathname, searchParams } = new URL(offerUrl)
  // Accepts `/b/acct_1` with or without a final slash and captures `acct_1`; a longer path does
  // not match.
  const accountToken = /^\/b\/(acct_\w+)\/?$/.exec(pathname)?.[1]
  if (!accountToken || searchParams.get('destination') !== '/fundry') return null
  // Both values stay text, exactly as the link gives them. Missing ones become undefined, since
  // the params of an href do not allow null.
  const offerAmount = searchParams.get('offer_amount') ?? undefined
  const offerCurrency = searchParams.get('offer_currency') ?? undefined
  return { accountToken, params: { offerUrl, offerAmount, offerCurrency } }
}

/** For a link that the rewrite rules do not know. */
function classifyUnlisted(link: ParsedDeepLink, isCardholderOnly: boolean): TargetClassification {
  const forMerchant = (href: DeepLinkHref): TargetClassification =>
    isCardholderOnly ? { kind: 'unavailable' } : { kind: 'path', href }

  const offer = readOfferLink(link.originalUrl)
  if (offer) {
    const params = { deepLinkModal: linkRoutes.fundryOffer, ...offer.params }
    return forMerchant({ pathname: linkRoutes.home, params })
  }
  const namesNoPage = modalPathWithoutQuery(extractAccountToken(normalizeUrl(link.originalUrl)).path) === '/'
  if (link.source === 'today_widget' || (link.targetAccountToken && namesNoPage))
    return forMerchant(linkRoutes.home)

  const url = toFullUrl(link.originalUrl)
  const isOurPage = isWebUrl(url) && (isSupportedUrl(url) || isTrustedWebViewUrl(url))
  // A link from the system would come straight back to the app.
  return link.kind === 'notification' && isOurPage ? { kind: 'web_page', url } : { kind: 'unrecognized' }
}

export function classifyTarget(link: ParsedDeepLink, isCardholderOnly: boolean): TargetClassification {
  // Comes before the cardholder check, so either kind of user can confirm an email. Without a
  // token the link goes on to the ordinary rules.
  const token = extractEmailVerificationToken(link.originalUrl)
  if (token) return { kind: 'email_verification', token }
  const { listPath, detailPath, section, modalPath, queryString } = link.targetPath
  if (listPath === null) return classifyUnlisted(link, isCardholderOnly)

  // The modal takes the link's query with it: `/payments/create?amount=1` ends in
  // `source=deep_link&amount=1`.
  const modal = modalPath && addQuery(modalPath, queryString)
  const directModals = DIRECTLY_OPENED_MODALS[isCardholderOnly ? 'cardholder' : 'merchant']
  // A detail or section needs its list underneath, so such a link never opens its modal alone.
  // `/settings` opens directly for a cardholder, but over home for a merchant.
  if (modal && !detailPath && !section && directModals.includes(modalPathWithoutQuery(modal))) {
    return { kind: 'path', href: modal }
  }
  if (isCardholderOnly) return { kind: 'unavailable' }

  // Spreading a missing part adds no key, so `hasParams` counts only what the link really names.
  const params = {
    ...(detailPath && { deepLinkDetail: detailPath }),
    ...(section && { deepLinkSection: section }),
    ...(modal && { deepLinkModal: modal }),
  }
  const hasParams = Object.keys(params).length > 0
  // Once there are params, the query is not added to the list: a modal already has it, and for a
  // detail such as `/invoices/in_1?x=1` it is dropped.
  return { kind: 'path', href: hasParams ? { pathname: listPath, params } : addQuery(listPath, queryString) }
}

/**
 * Maps a section to the value of `deepLinkTab`; only `paymentLinks` changes its spelling.
 */
const searchTabs = { invoices: 'invoices', subscriptions: 'subscriptions', paymentLinks: 'payment_links' }

/** The 2026 look shows linked payments and customers in the search tab. */
export function classifyTargetForNewUI(
  link: ParsedDeepLink,
  isCardholderOnly: boolean,
): TargetClassification {
  const classic = classifyTarget(link, isCardholderOnly)
  const { listPath, detailPath, section, modalPath } = link.targetPath
  const isInSearch = listPath === linkRoutes.payments || listPath === linkRoutes.customers
  // Confirmations, web pages and refusals pass through unchanged, so the rules for cardholders
  // hold in both looks.
  if (classic.kind !== 'path' || modalPath || !isInSearch) return classic

  const paymentsTab = section ? searchTabs[section] : 'payments'
  const deepLinkTab = listPath === linkRoutes.customers ? 'customers' : paymentsTab
  // A detail takes the place of the tab: `/invoices/in_1` carries just `deepLinkDetail`, while a
  // payments list without a section gets the 'payments' tab.
  const params = detailPath ? { deepLinkDetail: detailPath } : { deepLinkTab }
  return { kind: 'path', href: { pathname: linkRoutes.search, params } }
}
