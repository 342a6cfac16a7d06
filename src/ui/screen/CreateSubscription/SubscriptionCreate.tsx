/*
 * Lists products of type service and turns a tap on one into a picked price. A product whose
 * single price is known goes straight to `pickPrice`; otherwise the pricing plan step opens, with
 * the customer and the product as route params. The currency filter and the test for each row
 * follow the constraints in the shared store, which the first pick sets, so a later visit leaves
 * out products known not to fit. On the stack's first screen, a footer leads on to the review once
 * something is picked.
 */
import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { router } from '@/navigation/router'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoButton from '@/ui/kit/LumoButton'
import { getActivePrices } from '@/ui/records/price/priceTexts'
import { ProductPicker } from '@/ui/screen/CreateProduct/picker/ProductPicker'
import type { PickerProduct } from '@/ui/screen/CreateProduct/picker/usePickerProducts'
import { useIntl } from '@wisp/intl'
import { filterPricesByBillingConstraints } from './billingConstraints'
import { flowMessages, productMessages as messages } from './createSubscriptionMessages'
import { useSubscriptionCreateStore } from './subscriptionCreateStore'
import { usePickPrice } from './usePickPrice'
import { useSubscribedCustomer } from './useSubscribedCustomer'

/** The first step of a new subscription: its products, as far as they can join it. */
export function SubscriptionCreate() {
  const { formatMessage } = useIntl()
  const { track } = useAnalytics()
  const customer = useSubscribedCustomer()
  const { items, constraints, flowId } = useSubscriptionCreateStore().selection
  const pickPrice = usePickPrice(customer)
  // Once something is picked, its currency holds: a first pick may differ from what the customer paid in before.
  const currency = constraints?.currency ?? (customer.customerCurrency || undefined)
  useTrackStart(customer.customerId, currency)
  const { key } = useRoute()
  // Compared by route key and not by name, because the review pushes this same step again on top
  // of itself. Only the one at the bottom of the stack gets the footer.
  const isFirstScreen = useNavigation().getState()?.routes[0]?.key === key

  const shouldShowProduct = (product: PickerProduct) => {
    // The loaded prices are incomplete here, and a fitting one may be among the rest, so the
    // product stays listed.
    if (product.prices?.hasMore) return true
    const prices = getActivePrices(product)
    const recurring = prices.filter((price) => price.recurring)
    // Before the first pick there are no constraints and the filter below lets every price
    // through, so the currency is tested here: with `usd` known from the customer, a product that
    // has only a monthly `eur` price is hidden.
    const isInCurrency = recurring.some((price) => !currency || price.currency === currency)
    // Also hides a product whose fitting prices are all picked. With constraints of usd, month and
    // 1, a picked monthly usd price and an unpicked yearly one, only the monthly price passes the
    // filter, and `items` has it already.
    return isInCurrency && filterPricesByBillingConstraints(prices, constraints).some(({ id }) => !items[id])
  }

  const openProduct = (product: PickerProduct) => {
    const { id, name, prices, mayHaveOtherPrices } = product
    const [price, ...others] = getActivePrices(product)
    // One loaded price counts as the only one just when neither flag hints at others. If one does,
    // the plan step opens even with no price or a single price loaded.
    const areAllKnown = !prices?.hasMore && !mayHaveOtherPrices
    // Nothing to pick and nothing more to load, so the tap has no effect.
    if (areAllKnown && !price) return
    if (areAllKnown && price && others.length === 0) {
      pickPrice(product, price)
      return
    }
    // `price_count` covers the loaded prices, which can be fewer than the product has when
    // `hasMore` is set.
    void track('create_subscription.price_picker_viewed', {
      flow_id: flowId,
      product_id: id,
      price_count: getActivePrices(product).length,
    })
    router.push({
      pathname: '/(signedIn)/(merchant_root)/createSubscription/choosePricingPlan',
      params: { ...customer, productId: id, productName: name ?? '' },
    })
  }

  return (
    <ProductPicker
      searchPlaceholder={formatMessage(messages.searchPlaceholder)}
      rowStyle="list"
      currencyFilter={currency}
      productQueryInput={{ type: 'service' }}
      messages={{
        emptyStateHeading: formatMessage(messages.emptyStateHeading),
        emptyStateMessage: formatMessage(messages.emptyStateMessage),
        errorTitle: formatMessage(messages.errorTitle),
        errorSubtitle: formatMessage(messages.errorSubtitle),
      }}
      shouldShowProduct={shouldShowProduct}
      onProductPress={openProduct}
      footer={isFirstScreen && constraints ? <ReviewButton customer={customer} /> : undefined}
    />
  )
}

/** For whoever went back from the review: what is picked already is not listed, so no row leads there again. */
function ReviewButton({ customer }: { customer: ReturnType<typeof useSubscribedCustomer> }) {
  const { isDark } = useTheme()
  return (
    <StickyFormFooter style={[styles.footer, { borderTopColor: wispColor('color.border', isDark) }]}>
      <LumoButton
        type="primary"
        size="large"
        label={useIntl().formatMessage(flowMessages.reviewTitle)}
        labelNumberOfLines={2}
        onPress={() =>
          router.push({
            pathname: '/(signedIn)/(merchant_root)/createSubscription/reviewSubscription',
            params: customer,
          })
        }
      />
    </StickyFormFooter>
  )
}

/** Not when the user comes back to add another product. */
function useTrackStart(customerId: string, currency: string | undefined): void {
  const { track } = useAnalytics()
  const { items, flowId } = useSubscriptionCreateStore().selection
  // Survives a second run of the effect on the same instance, as in React's Strict Mode, so that
  // the start is not reported twice.
  const isReported = useRef(false)
  // An effect event reads the values of the latest render, which lets the effect below keep an
  // empty dependency list.
  const report = useEffectEvent(() => {
    if (isReported.current) return
    isReported.current = true
    // Items at this point mean that the review pushed this step. The flow's own first step mounts
    // after the store was reset and finds none.
    if (Object.keys(items).length > 0) return
    void track('create_subscription.flow_started', {
      flow_id: flowId,
      source: 'detail',
      source_id: customerId,
      customer_id: customerId,
      currency_code: currency?.toUpperCase(),
    })
  })
  useEffect(() => report(), [])
}

const styles = StyleSheet.create({
  footer: { padding: spacing(2), borderTopWidth: StyleSheet.hairlineWidth },
})
