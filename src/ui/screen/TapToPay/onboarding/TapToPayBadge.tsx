/*
 * Draws a row with an icon on a round plate and a heading beside it, in colors that follow the
 * light or dark theme.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/**
 * The icon is renamed with a capital letter because JSX takes a lower-case tag for a built-in
 * element.
 */
export function TapToPayBadge({ icon: Icon, text }: { icon: IconComponent; text: string }) {
  const { isDark } = useTheme()
  return (
    <View style={styles.row}>
      <View style={[styles.plate, { backgroundColor: wispColor('color.brand.50', isDark) }]}>
        <Icon width={28} height={28} fill={wispColor('color.hue.purple.400', isDark)} />
      </View>
      <LumoText typography="heading.small" color="color.text" style={styles.text}>
        {text}
      </LumoText>
    </View>
  )
}

/**
 * The radius is half of the plate's 52 points, which makes it a circle. The text takes the
 * remaining width, so a long heading wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(2) },
  plate: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
})
