/** A payment or transfer that the server has accepted. */
export type OutboundMoneyResult = {
  id: string
  /** As the server returned it. */
  status: string
  cancelable: boolean
  /** A time in ISO 8601. */
  expectedArrivalDate: string | null
}
