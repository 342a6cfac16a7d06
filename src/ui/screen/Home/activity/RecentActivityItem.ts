/** Values that the detail screen can show before it has loaded. Amounts are in minor units. */
export type ActivityDetailParams = { amount: number; currency: string } | { name?: string; email?: string }

/** An event as a row of the feed. */
export type RecentActivityItem = {
  id: string
  /** The id of the object that the row opens; null if it opens nothing. */
  objectId: string | null
  detailParams?: ActivityDetailParams
  title: string
  subtitle: string | null
  /** Unix seconds. */
  timestamp: number
  eventType: string
}
