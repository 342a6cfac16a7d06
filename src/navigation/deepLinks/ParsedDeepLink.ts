/** An address from outside, read once. Two records are two links, even when they say the same. */
export type ParsedDeepLink = {
  targetPath: {
    /** Null when the app knows no such place. */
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
