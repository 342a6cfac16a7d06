/**
 * Types the route params of detail screens by kind: an id whose name is built from the kind,
 * joined with the fields that a caller may pass along. Activity fields are optional strings,
 * listed here once and mapped into `DetailKnowledge`.
 */
type ActivityParam =
  | 'flowType'
  | 'simplifiedType'
  | 'amountValue'
  | 'amountCurrency'
  | 'feeValue'
  | 'feeCurrency'
  | 'from'
  | 'to'
  | 'fromCurrency'
  | 'toCurrency'
  | 'created'
  | 'status'
  | 'description'
  | 'counterparty'
  | 'financialAccountId'
  | 'financialAccountType'
  | 'postedAt'
  | 'voidAt'

export type DetailKnowledge = {
  activity: { detailKind?: 'transaction' } & { [Name in ActivityParam]?: string }
  coupon: { couponTitle: string }
  customer: { name?: string | null; email?: string | null }
  dispute: { amount: number; currency: string }
  invoice: { amount?: number; currency?: string }
  payment: { amount?: number; currency?: string; guestCustomerId?: string; formattedAmount?: string }
  paymentLink: object
  paymentMethod: object
  payout: { amount?: string; currency?: string; automatic?: 'true' | 'false'; formattedAmount?: string }
  price: { priceTitle: string }
  subscription: object
}

export type DetailKind = keyof DetailKnowledge

/** A detail route's params: its id, plus data that the caller already has and that need not be loaded again. */
export type DetailRouteParams<Kind extends DetailKind = DetailKind> = {
  /**
   * Indexing the mapped type by `Kind` yields a union with one shape per kind; 'coupon' gives `{
   * couponId: string; couponTitle: string }`.
   */
  [K in Kind]: { [Id in `${K}Id`]: string } & DetailKnowledge[K]
}[Kind]
