/*
 * Draws a picker product as a plain row or as a bordered card, both taking the same props so that
 * the picker can swap one for the other. The card puts its content in ProductSummary, which has no
 * press handling of its own and can be shown elsewhere.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { GenericRow } from '@/ui/kit/GenericRow'
import { formattedProductDescription, getActivePrices } from '@/ui/records/price/priceTexts'
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { ProductImage } from '@/ui/records/product/ProductImage'
import { useIntl } from '@wisp/intl'
import type { PickerProduct } from './usePickerProducts'

type ProductRowProps = { product: PickerProduct; onPress?: () => void }

export function ProductRow({ product, onPress }: ProductRowProps) {
  const description = formattedProductDescription(useIntl(), product)
  return <GenericRow title={product.name} subtitle1={description} onPress={onPress} />
}

/** The content of a card: the picture, the name, and the price or how many there are. */
export function ProductSummary({ product }: { product: ProductFragment }) {
  const intl = useIntl()
  // A product can be listed with no active price among the loaded ones, when it has more prices
  // than were loaded. The description is then left out, and the name stands alone.
  const description = getActivePrices(product).length > 0 && formattedProductDescription(intl, product)
  return (
    <>
      <ProductImage size="small" url={product.tillbookImages?.[0]} />
      <View style={styles.texts}>
        <LumoText typography="body.small.emphasized" color="color.text">
          {product.name}
        </LumoText>
        {description ? (
          <LumoText typography="body.small" color="color.text">
            {description}
          </LumoText>
        ) : null}
      </View>
    </>
  )
}

export function ProductCard({ product, onPress }: ProductRowProps) {
  const { isDark } = useTheme()
  // The wrapper keeps the press event from reaching onPress, and a missing onPress stays
  // undefined. The border colour depends on the theme, so it is set here and not in the style
  // sheet.
  return (
    <LumoPressable
      accessibilityRole="button"
      clipAndroidRipple
      ios_pressedColor="color.background.form.pressed"
      onPress={onPress && (() => onPress())}
      style={[styles.card, { borderColor: wispColor('color.border', isDark) }]}
    >
      <ProductSummary product={product} />
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    marginHorizontal: spacing(2),
    marginBottom: spacing(1),
    padding: spacing(1.5),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  texts: { flex: 1, gap: spacing(0.25) },
})
