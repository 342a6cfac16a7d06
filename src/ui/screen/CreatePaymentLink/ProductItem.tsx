/*
 * Draws one product as a row whose behaviour depends on how many active prices it has. With
 * exactly one known price, pressing the row toggles it and a counter changes its quantity, both
 * through the store. Otherwise the row and its button hand the product to onPickPrice.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { Counter } from '@/ui/kit/Counter'
import LumoButton from '@/ui/kit/LumoButton'
import { usePaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { formattedPriceAmount, getActivePrices } from '@/ui/records/price/priceTexts'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { ProductSummary } from '@/ui/screen/CreateProduct/picker/pickerRows'
import { useIntl } from '@wisp/intl'
import { selectionMessages as messages } from './createPaymentLinkMessages'
import { PickableRow } from './PickableRow'
import { useLastQuantity } from './useLastQuantity'

type ProductItemProps = { product: ProductFragment; onPickPrice: (product: ProductFragment) => void }

/** A product with a single price is picked and counted in its row, any other one through the price picker. */
export function ProductItem({ product, onPickPrice }: ProductItemProps) {
  const intl = useIntl()
  const { quantityForProduct, selectPrice, deselectProduct } = usePaymentLinkCreateStore()
  const quantity = quantityForProduct(product.id)
  const shownQuantity = useLastQuantity(quantity)
  const [price, ...others] = getActivePrices(product)
  // Being alone in the list is not enough: with one active price and hasMore true, another may
  // still be unloaded, so the row goes to the picker. A product without active prices gets
  // undefined here too, and opens the picker as well.
  const onlyPrice = others.length === 0 && !product.prices?.hasMore ? price : undefined

  const setQuantity = (next: number) => {
    // Without a single price there is no price id to store, so this check also narrows onlyPrice
    // for the code below. Going below 1 drops the whole product, which here means its one price.
    if (!onlyPrice || next < 1) return deselectProduct({ productId: product.id })
    selectPrice({
      productId: product.id,
      productName: product.name ?? '',
      priceId: onlyPrice.id,
      quantity: next,
      formattedPrice: formattedPriceAmount(intl, onlyPrice),
      recurring: Boolean(onlyPrice.recurring),
    })
  }

  return (
    <View style={styles.item}>
      <PickableRow
        isPicked={quantity > 0}
        onPress={() => (onlyPrice ? setQuantity(quantity > 0 ? 0 : 1) : onPickPrice(product))}
        control={
          onlyPrice ? (
            <Counter size="large" count={shownQuantity} setCount={setQuantity} />
          ) : (
            <LumoButton
              type="secondary"
              size="small"
              label={intl.formatMessage(messages.editProductButton)}
              onPress={() => onPickPrice(product)}
            />
          )
        }
      >
        <ProductSummary product={product} />
      </PickableRow>
    </View>
  )
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: spacing(2), paddingBottom: spacing(1) },
})
