/*
 * Draws a square product thumbnail of 32 or 40 points. The image and the fallback icon share one
 * box, so a list row keeps its layout whether or not a product has a picture.
 */
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispBorderRadius } from '@/design-system/classic/wispTokens'
import { ProductIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'

type ProductImageProps = { url: string | null | undefined; size: 'small' | 'medium' }

/** A product's thumbnail, or an icon in its place. */
export function ProductImage({ url, size }: ProductImageProps) {
  const { isDark } = useTheme()
  const side = size === 'small' ? 32 : 40
  const box = {
    width: side,
    height: side,
    borderRadius: wispBorderRadius('border.radius.small'),
    backgroundColor: wispColor('color.background.offset', isDark),
  }
  // Null, undefined and an empty url are all falsy and fall through to the icon. The image is
  // hidden from screen readers.
  if (url) return <Image aria-hidden source={{ uri: url }} contentFit="cover" transition={100} style={box} />
  return (
    <View style={[box, styles.centered]}>
      <ProductIcon width={16} fill={wispColor('color.text.subdued', isDark)} />
    </View>
  )
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } })
