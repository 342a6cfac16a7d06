/*
 * Returns a handler that stores a picked recurring price, with quantity 1, in the creation store
 * and then shows the review. The price is stored before navigating, and the customer travels on as
 * route parameters.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import { router } from '@/navigation/router'
import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import { formattedPriceAmount } from '@/ui/records/price/priceTexts'
import { useIntl } from '@wisp/intl'
import { useSubscriptionCreateStore } from './subscriptionCreateStore'
import type { useSubscribedCustomer } from './useSubscribedCustomer'

type Product = { id: string; name: string | null }

/** Adds a price to the subscription and goes to the review. */
export function usePickPrice(customer: ReturnType<typeof useSubscribedCustomer>) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { selection, selectPrice } = useSubscriptionCreateStore()
  return (product: Product, price: PriceFragment) => {
    const { id: priceId, currency, unitAmount, recurring } = price
    // A price without `recurring` has no interval to bill by, so it is ignored before anything is
    // tracked or stored.
    if (!recurring) return
    void track('create_subscription.product_selected', {
      flow_id: selection.flowId,
      product_id: product.id,
      price_id: priceId,
      quantity: 1,
    })
    // The price text is formatted now, in the current locale, and kept as a string beside the raw
    // `unitAmount`.
    selectPrice({
      productId: product.id,
      productName: product.name ?? '',
      priceId,
      quantity: 1,
      formattedPrice: formattedPriceAmount(intl, price),
      currency,
      unitAmount,
      interval: recurring.interval,
      intervalCount: recurring.intervalCount,
    })
    // Returns to a review that is already open: a second one could create a second subscription.
    router.dismissTo({
      pathname: '/(signedIn)/(merchant_root)/createSubscription/reviewSubscription',
      params: customer,
    })
  }
}
