import type { OpenapiPostV1SubscriptionsInput } from '@contracts/v1.generated'
import type { SubscriptionLine } from './useDebouncedSubscriptionItems'

/** Used for the preview too, so that the total shown is of the subscription that will be created. */
export const getSubscriptionInput = (
  customerId: string,
  lines: readonly SubscriptionLine[],
): OpenapiPostV1SubscriptionsInput => ({
  customer: customerId,
  items: lines.map(({ priceId, quantity }) => ({ price: priceId, quantity })),
})
