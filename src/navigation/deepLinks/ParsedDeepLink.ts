export type DeepLinkTargetPath = {
  /** Null if the link matches no known screen. */
  listPath: string | null
  /** A kind and an id, "payment/pi_1". The id is unchecked: see `getDeepLinkDetailHref`. */
  detailPath: string | null
  queryString?: string
  section?: 'invoices' | 'subscriptions' | 'paymentLinks'
  modalPath?: string
}

/** A parsed deep link. Compared by identity: two objects are two links, even with equal contents. */
export type ParsedDeepLink = {
  targetPath: DeepLinkTargetPath
  targetAccountToken: string | null
  /** May contain a secret. Log it only as `getUrlDiagnostics` reduces it. */
  originalUrl: string
  source?: 'today_widget'
  /** Set by the app, never read from a URL. */
  kind?: 'notification' | 'shortcut' | 'acf_email'
}
