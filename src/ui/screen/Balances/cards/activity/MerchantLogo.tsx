/*
 * Fills the square first column of a classic row. It shows a skeleton while the merchant loads,
 * then the logo, or a business icon if there is none. All three take up the same square, so the
 * texts beside it do not shift when loading ends.
 */
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispBorderRadius } from '@/design-system/classic/wispTokens'
import { BusinessIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

type MerchantLogoProps = { logo: string | null | undefined; isLoading?: boolean }

/** The first column of a classic row: the merchant's logo, or an icon in its place. */
export function MerchantLogo({ logo, isLoading = false }: MerchantLogoProps) {
  const { isDark } = useTheme()
  if (isLoading) return <LumoSkeleton variant="offset" width={SIZE} height={SIZE} radius={radius} />
  const backgroundColor = wispColor('color.background.offset', isDark)
  // An empty logo string counts as none and gives the icon. The image is hidden from screen
  // readers, as the row already names the merchant in text.
  return (
    <View style={[styles.tile, { backgroundColor }]}>
      {logo ? (
        <Image aria-hidden source={{ uri: logo }} contentFit="cover" transition={100} style={styles.image} />
      ) : (
        <BusinessIcon width={spacing(2)} height={spacing(2)} fill={wispColor('color.icon', isDark)} />
      )}
    </View>
  )
}

/**
 * These constants can stand below the component, which reads them when it renders, but must come
 * before `styles`, which reads them at once.
 */
const SIZE = spacing(5.5)
const radius = wispBorderRadius('border.radius.small')

const styles = StyleSheet.create({
  tile: {
    width: SIZE,
    height: SIZE,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius,
    overflow: 'hidden',
  },
  image: { width: SIZE, height: SIZE },
})
