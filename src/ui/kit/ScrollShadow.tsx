import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { useGradientId } from './scroll/useGradientId'

export type ScrollShadowProps = {
  /** The list's offset. Without it the shadow always shows. */
  scrollY?: SharedValue<number>
  /** "inline" stands in the flow but takes no room. */
  mode?: 'absolute' | 'inline'
}

const height = 16

/** Lets rows vanish softly under the edge of what lies above them. */
export function ScrollShadow({ scrollY, mode = 'absolute' }: ScrollShadowProps) {
  const { isDark } = useTheme()
  const id = useGradientId('scrollShadow')
  const color = wispColor('color.background.surface', isDark)
  const fade = useAnimatedStyle(() => ({
    opacity: scrollY ? interpolate(scrollY.get(), [4, 20], [0, 1], 'clamp') : 1,
  }))
  return (
    <Animated.View style={[styles.shadow, styles[mode], fade]}>
      <Svg width="100%" height={height}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={color} stopOpacity={1} />
            <Stop offset="1" stopColor={color} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height={height} fill={`url(#${id})`} />
      </Svg>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  shadow: { height, zIndex: 1, pointerEvents: 'none' },
  absolute: { position: 'absolute', top: 0, left: 0, right: 0 },
  inline: { marginBottom: -height },
})
