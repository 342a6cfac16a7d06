import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { GenericRow } from '@/ui/kit/GenericRow'
import { formattedProductDescription } from '@/ui/screen/Prices/priceTexts'
import { ProductImage } from '@/ui/screen/Prices/ProductImage'
import { useIntl } from '@wisp/intl'
import type { PickerProduct } from './usePickerProducts'

type ProductRowProps = { product: PickerProduct; onPress?: () => void }

export function ProductRow({ product, onPress }: ProductRowProps) {
  const description = formattedProductDescription(useIntl(), product)
  return <GenericRow title={product.name} subtitle1={description} onPress={onPress} />
}

export function ProductCard({ product, onPress }: ProductRowProps) {
  const { isDark } = useTheme()
  const description = formattedProductDescription(useIntl(), product)
  return (
    <LumoPressable
      accessibilityRole="button"
      clipAndroidRipple
      ios_pressedColor="color.background.form.pressed"
      onPress={onPress && (() => onPress())}
      style={[styles.card, { borderColor: wispColor('color.border', isDark) }]}
    >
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
