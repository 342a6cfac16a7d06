/** Where a row of a chart's list leads. */
export type ChartListDestination =
  | {
      kind: 'native_detail'
      detailType: 'customer' | 'payment' | 'dispute' | 'subscription'
      detailId: string
      /** What the detail screen can show at once. */
      detailParams: { name: string } | { amount: number; currency: string } | Record<string, never>
    }
  /** The object's page in the web Tillbook. */
  | { kind: 'web_tillbook'; id: string }

/** A record behind a chart's figure, as a row. */
export type ChartListItem = {
  id: string
  primaryText: string
  /** Empty for none. */
  secondaryText: string
  tertiaryText: string | null
  destination: ChartListDestination
  /** What a tap is reported as, where the destination does not tell. */
  analyticsItemType?: 'subscription' | 'customer'
  analyticsItemId?: string
}

export function getChartListItemAnalyticsType({ analyticsItemType, destination }: ChartListItem): string {
  if (analyticsItemType) return analyticsItemType
  return destination.kind === 'native_detail' ? destination.detailType : 'customer'
}
