import { useEffect } from 'react'
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { AddIcon } from '@/design-system/icons/icons'

/** The rotation, in degrees, that turns the plus into a cross. */
export const openRotation = 135

export const addGlyphTiming = {
  duration: 600,
  easing: Easing.bezier(0.25, 0.1, 0.25, 1),
  reduceMotion: ReduceMotion.System,
}

type AnimatedAddGlyphProps = { activated: boolean; color: string; size: number }

/** A menu's plus icon, which rotates into a cross while the menu is open. */
export function AnimatedAddGlyph({ activated, color, size }: AnimatedAddGlyphProps) {
  const rotation = useSharedValue(activated ? openRotation : 0)
  useEffect(() => {
    rotation.set(withTiming(activated ? openRotation : 0, addGlyphTiming))
    return () => cancelAnimation(rotation)
  }, [activated, rotation])
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.get()}deg` }] }))
  return (
    <Animated.View style={style}>
      <AddIcon width={size} fill={color} />
    </Animated.View>
  )
}
