/*
 * Lists the prices of one product as rows that can be picked and counted, starting from those the
 * product record already carries. When the record says there are more, a paginated query fetches
 * the active ones, and its data replaces the record's list as soon as it exists. Picks live in the
 * payment link store, not in this component: each row reads its quantity from there and writes
 * changes back, so other screens on the same store see them.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { Counter } from '@/ui/kit/Counter'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { usePaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import { formattedPriceAmount, getActivePrices, getPriceDisplayName } from '@/ui/records/price/priceTexts'
import usePricesForProductQuery from '@/ui/records/price/usePricesForProductQuery'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { useIntl } from '@wisp/intl'
import { selectionMessages as messages } from './createPaymentLinkMessages'
import { PickableRow } from './PickableRow'
import { useLastQuantity } from './useLastQuantity'

/** The product's prices. A product record may hold only the first of them. */
export function PricePicker({ product }: { product: ProductFragment }) {
  const intl = useIntl()
  const hasMore = product.prices?.hasMore === true
  // Skipped unless the record reports more prices, so a product with a complete list costs no
  // request. While data is missing, the rows fall back to the record's active prices.
  const all = useQueryPaginated(usePricesForProductQuery, 'v1Prices', {
    skip: !hasMore,
    notifyOnNetworkStatusChange: true,
    variables: { input: { product: product.id, active: true, limit: 100 } },
  })
  // An error left over from an earlier attempt does not count while a new one is loading, so the
  // indicator and the error message are not shown together.
  const hasFailed = Boolean(all.error) && !all.loading
  // One button serves both cases: after a failure it runs the query again, otherwise it asks for
  // the next page. A falsy value leaves the button out.
  const next = hasFailed ? all.refetch : all.fetchMore
  return (
    <View style={styles.prices}>
      {(all.data ?? getActivePrices(product)).map((price) => (
        <PriceItem key={price.id} product={product} price={price} />
      ))}
      {all.loading && <FetchingMoreIndicator />}
      {hasFailed && <InlineErrorMessage text={intl.formatMessage(messages.errorTitle)} />}
      {next && !all.loading && (
        <LumoButton
          type="secondary"
          size="medium"
          label={intl.formatMessage(hasFailed ? tryAgain : messages.morePrices)}
          onPress={() => void next()}
        />
      )}
    </View>
  )
}

function PriceItem({ product, price }: { product: ProductFragment; price: PriceFragment }) {
  const intl = useIntl()
  const { quantityForPrice, selectPrice, deselectPrice } = usePaymentLinkCreateStore()
  const quantity = quantityForPrice(product.id, price.id)
  const shownQuantity = useLastQuantity(quantity)
  // Both the counter and a press on the row end here. A press at quantity 0 passes 1, a press at 3
  // passes 0, and anything below 1 removes the price from the selection.
  const setQuantity = (next: number) => {
    const key = { productId: product.id, priceId: price.id }
    if (next < 1) return deselectPrice(key)
    // The name and the formatted amount are stored with the pick, so the review can show them
    // without loading the price again.
    selectPrice({
      ...key,
      productName: product.name ?? '',
      quantity: next,
      formattedPrice: formattedPriceAmount(intl, price),
      recurring: Boolean(price.recurring),
    })
  }
  return (
    <PickableRow
      isPicked={quantity > 0}
      onPress={() => setQuantity(quantity > 0 ? 0 : 1)}
      control={<Counter size="small" count={shownQuantity} setCount={setQuantity} />}
    >
      <View style={styles.texts}>
        <LumoText typography="body.small.emphasized" color="color.text" style={styles.amount}>
          {getPriceDisplayName(price, intl)}
        </LumoText>
        {price.id === product.defaultPrice?.id && (
          <LumoBadge type="neutral" label={intl.formatMessage(messages.defaultPrice)} />
        )}
      </View>
    </PickableRow>
  )
}

const styles = StyleSheet.create({
  prices: { gap: spacing(1), paddingHorizontal: spacing(2), paddingBottom: spacing(2) },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1) },
  amount: { flexShrink: 1 },
})
