/*
 * Draws a pill-shaped button whose colours, typography and padding are looked up by name from
 * `type` and `size`. The outer view takes the caller's style and clips the pill, while the
 * `Pressable` inside handles the press. Its pressed state adds a `.pressed` suffix to both the
 * background and the text token, so the two change together.
 */
import { Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

export type LumoRoundedButtonProps = {
  label?: string
  type?: 'primary' | 'secondary'
  /**
   * Names both a padding entry in `styles` and a `label.<size>.emphasized` typography, so a new
   * size needs both.
   */
  size: 'small' | 'medium' | 'large'
  onPress?: () => void
  /** For the wrapper around the button; it cannot override the pill shape. */
  style?: StyleProp<ViewStyle>
  testID?: string
}

export default function LumoRoundedButton({
  label,
  type = 'secondary',
  size,
  onPress,
  style,
  testID,
}: LumoRoundedButtonProps) {
  const { isDark } = useTheme()
  // Later entries in a style array win, which is why `styles.pill` comes after `style`. A pressed
  // primary button resolves `color.background.action.primary.pressed` for its background.
  return (
    <View style={[style, styles.pill]}>
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress && (() => onPress())}
        android_ripple={{ color: 'rgba(0, 0, 0, 0.12)' }}
        style={({ pressed }) => [
          styles.pill,
          styles.button,
          styles[size],
          {
            backgroundColor: wispColor(`color.background.action.${type}${pressed ? '.pressed' : ''}`, isDark),
          },
        ]}
      >
        {({ pressed }) => (
          <LumoText
            typography={`label.${size}.emphasized`}
            color={`color.text.onAction.${type}${pressed ? '.pressed' : ''}`}
            style={styles.label}
          >
            {label}
          </LumoText>
        )}
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  // `overflow: 'hidden'` clips Android's ripple, but on web it would cut off the focus ring.
  pill: { borderRadius: 99999, overflow: Platform.OS === 'web' ? 'visible' : 'hidden' },
  button: { alignItems: 'center' },
  label: { textAlign: 'center' },
  small: { paddingVertical: 6, paddingHorizontal: 8 },
  medium: { paddingVertical: 6, paddingHorizontal: 12 },
  large: { paddingVertical: 12, paddingHorizontal: 16 },
})
