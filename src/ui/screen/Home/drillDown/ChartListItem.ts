/** Where a row of a chart's list leads. */
export type ChartListDestination =
  | {
      kind: 'native_detail'
      detailType: 'customer' | 'payment' | 'dispute' | 'subscription'
      detailId: string
      /** Values that the detail screen can show before it has loaded. */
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
  /** Overrides the item type that analytics would derive from the destination. */
  analyticsItemType?: 'subscription' | 'customer'
  analyticsItemId?: string
}

export function getChartListItemAnalyticsType({ analyticsItemType, destination }: ChartListItem): string {
  if (analyticsItemType) return analyticsItemType
  return destination.kind === 'native_detail' ? destination.detailType : 'customer'
}
