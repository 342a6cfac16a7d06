/** A parsed deep link. Compared by identity: two objects are two links, even with equal contents. */
export type ParsedDeepLink = {
  targetPath: {
    /** Null if the link matches no known screen. */
    listPath: string | null
    detailPath: string | null
    queryString?: string
    section?: 'invoices' | 'subscriptions' | 'paymentLinks'
    modalPath?: string
  }
  targetAccountToken: string | null
  originalUrl: string
  source?: 'today_widget'
}
