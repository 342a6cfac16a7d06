import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { SurfaceFade } from './scroll/SurfaceFade'

export type ScrollShadowProps = {
  /** The list's offset. Without it the shadow always shows. */
  scrollY?: SharedValue<number>
  /** "inline" is part of the layout flow but takes no space. */
  mode?: 'absolute' | 'inline'
}

const height = 16

/** Fades rows out as they scroll under the content above the list. */
export function ScrollShadow({ scrollY, mode = 'absolute' }: ScrollShadowProps) {
  const fade = useAnimatedStyle(() => ({
    opacity: scrollY ? interpolate(scrollY.get(), [4, 20], [0, 1], 'clamp') : 1,
  }))
  return (
    <Animated.View style={[styles.shadow, styles[mode], fade]}>
      <SurfaceFade height={height} edge="top" />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  shadow: { height, zIndex: 1, pointerEvents: 'none' },
  absolute: { position: 'absolute', top: 0, left: 0, right: 0 },
  inline: { marginBottom: -height },
})
