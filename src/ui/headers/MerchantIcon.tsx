/*
 * Shows an account's icon as a rounded square, or a business glyph on the same square if there is
 * none. A missing account, a null icon and an empty string all lead to the glyph.
 */
import { Image } from 'expo-image'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispBorderRadius } from '@/design-system/classic/wispTokens'
import { BusinessIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'

export type MerchantIconProps = {
  account?: { icon?: string | null | undefined } | null | undefined
  size?: number
  backgroundColor?: string | undefined
  style?: StyleProp<ViewStyle>
}

export function MerchantIcon({ account, size = 28, backgroundColor, style }: MerchantIconProps) {
  const { isDark } = useTheme()
  // Shared by both branches, so the layout does not shift when an icon arrives or goes away. The
  // glyph scales along at 14/24 of the size: 24 gives 14.
  const square = {
    width: size,
    height: size,
    borderRadius: wispBorderRadius('border.radius.small'),
    backgroundColor: backgroundColor ?? wispColor('color.background.offset', isDark),
  }
  return (
    <View style={style}>
      {account?.icon ? (
        <Image aria-hidden source={{ uri: account.icon }} contentFit="cover" style={square} />
      ) : (
        <View style={[square, styles.centered]}>
          <BusinessIcon width={(size * 14) / 24} fill={wispColor('color.icon.subdued', isDark)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } })
