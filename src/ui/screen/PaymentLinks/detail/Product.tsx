/*
 * Draws one line item of a payment link as a bordered box, with the product image beside the name,
 * the amount and the quantity. Amount and quantity are left out when there is nothing to show.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { formattedLineItemAmount } from '@/ui/records/price/priceTexts'
import { ProductImage } from '@/ui/records/product/ProductImage'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import type { PaymentLink } from './usePaymentLinkQuery'

/**
 * lineItems can be null on a link, so NonNullable is needed before the element type can be taken
 * from its data array.
 */
type ProductProps = {
  lineItem: NonNullable<PaymentLink['lineItems']>['data'][number]
  isAutomaticTaxEnabled: boolean
}

export function Product({ lineItem, isAutomaticTaxEnabled }: ProductProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const product = lineItem.price?.product
  // The product is a union, and checking __typename narrows it to the variant that has
  // tillbookImages. Another variant, a missing product or an empty image list gives an undefined
  // url.
  const image = product?.__typename === 'OpenapiProduct' ? product.tillbookImages?.[0] : undefined
  // The tax flag belongs to the link, not to the line item, which is why the parent passes it in.
  // In the quantity test further down, the ternary with null matters: with && a quantity of 0
  // would be rendered as a bare number outside a text component, which React Native rejects.
  const amount = formattedLineItemAmount(intl, lineItem, isAutomaticTaxEnabled)
  return (
    <View style={[styles.box, { borderColor: wispColor('color.border', isDark) }]}>
      <ProductImage size="medium" url={image} />
      <View style={styles.texts}>
        <LumoText typography="label.medium.emphasized" color="color.text">
          {product?.name}
        </LumoText>
        {amount ? (
          <LumoText testID="product-price" typography="body.small" color="color.text">
            {amount}
          </LumoText>
        ) : null}
        {lineItem.quantity ? (
          <LumoText typography="body.small" color="color.text">
            {intl.formatMessage(messages.productItemQuantity, {
              quantity: intl.formatNumber(lineItem.quantity),
            })}
          </LumoText>
        ) : null}
      </View>
    </View>
  )
}

/**
 * The border colour is set inline in the component because it follows the theme, while these
 * styles are created once when the module loads.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing(1.5),
    padding: spacing(1.5),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  texts: { flex: 1 },
})
