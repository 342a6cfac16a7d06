/** What the detail screen can show at once. Amounts are minor units. */
export type ActivityDetailParams = { amount: number; currency: string } | { name?: string; email?: string }

/** An event as a row of the feed. */
export type RecentActivityItem = {
  id: string
  /** What the row opens; null for nothing. */
  objectId: string | null
  detailParams?: ActivityDetailParams
  title: string
  subtitle: string | null
  /** Unix seconds. */
  timestamp: number
  eventType: string
}
