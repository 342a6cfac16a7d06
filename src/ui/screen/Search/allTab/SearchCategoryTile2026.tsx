/*
 * Draws a tappable tile with an icon above a title of at most two lines, and animates it while it
 * is held down. One shared value, `pressed`, runs towards 1 on press-in and back to 0 on
 * press-out. Both animated styles derive from it, so the shrink and the tint stay in step. The
 * inner view does the scaling, which leaves the size of the touch area alone.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type { IconComponent } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useReducedMotion } from '@/platform/accessibility'

type SearchCategoryTile2026Props = {
  title: string
  icon: IconComponent
  onPress: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function SearchCategoryTile2026({
  title,
  icon: Icon,
  onPress,
  style,
  testID,
}: SearchCategoryTile2026Props) {
  const { background, icons, text } = useSemanticColors()
  // With reduced motion the factor is 0, so the scale stays at 1 and only the tint answers a
  // press. Otherwise a full press gives 1 - 0.03 * 1 = 0.97.
  const shrink = useReducedMotion() ? 0 : 0.03
  const pressed = useSharedValue(0)
  const scale = useAnimatedStyle(() => ({ transform: [{ scale: 1 - shrink * pressed.get() }] }))
  const tint = useAnimatedStyle(() => ({ opacity: 0.1 * pressed.get() }))
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      testID={testID}
      onPress={() => onPress()}
      onPressIn={() => pressed.set(withTiming(1, { duration: 100, easing: Easing.out(Easing.quad) }))}
      onPressOut={() => pressed.set(withTiming(0, { duration: 200, easing: Easing.out(Easing.cubic) }))}
      style={[styles.button, style]}
    >
      <Animated.View style={[styles.tile, { backgroundColor: background.fill }, scale]}>
        <Icon width={padding.spacing7} height={padding.spacing7} fill={icons.primary} />
        <Text numberOfLines={2} style={[TYPOGRAPHY.labelMediumEmphasized, { color: text.primary }]}>
          {title}
        </Text>
        <Animated.View
          testID={testID && `${testID}-pressed-overlay`}
          style={[styles.overlay, { backgroundColor: text.primary }, tint]}
        />
      </Animated.View>
    </Pressable>
  )
}

/**
 * Runs when the module loads, before the first render, so the component above can use `padding`
 * although it is declared down here.
 */
const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  button: { borderRadius: borderRadius.medium },
  tile: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: padding.spacing5,
    paddingVertical: padding.spacing5,
    paddingHorizontal: padding.spacing4,
    borderRadius: borderRadius.medium,
    overflow: 'hidden',
  },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
