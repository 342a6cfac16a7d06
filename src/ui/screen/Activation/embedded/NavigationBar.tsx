/*
 * Draws a header bar with a title and a close button, and leaves the closing to its caller.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'

type NavigationBarProps = { title: string; onCloseButtonPress: () => void; style?: StyleProp<ViewStyle> }

/**
 * The caller's `style` comes after `bar` and wins where both set a value.
 */
export function NavigationBar({ title, onCloseButtonPress, style }: NavigationBarProps) {
  return (
    <Surface style={[styles.bar, style]}>
      <LumoText
        accessibilityRole="header"
        typography="heading.medium"
        color="color.text"
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </LumoText>
      <HeaderCloseButton onPress={onCloseButtonPress} />
    </Surface>
  )
}

/**
 * The title takes the width that the button leaves, and a longer one is cut off after one line.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingStart: spacing(3) },
  title: { flex: 1 },
})
