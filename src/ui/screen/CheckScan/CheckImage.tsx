import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/** One photographed side of the check, whole. */
export function CheckImage({ uri, label }: { uri: string; label: string }) {
  const { isDark } = useTheme()
  return (
    <Image
      source={{ uri }}
      accessibilityLabel={label}
      contentFit="contain"
      // A check's picture must not stay on the phone.
      cachePolicy="none"
      style={[styles.image, { backgroundColor: wispColor('color.background.offset', isDark) }]}
    />
  )
}

const styles = StyleSheet.create({
  image: { width: '100%', aspectRatio: 16 / 9, borderRadius: spacing(1) },
})
