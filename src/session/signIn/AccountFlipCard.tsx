import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { MerchantIcon, type MerchantIconProps } from '@/ui/headers/MerchantIcon'
import { TRANSITION } from './useTransitionSteps'

type AccountFlipCardProps = {
  from: MerchantIconProps['account']
  to: MerchantIconProps['account']
  isTurned: boolean
}

export const accountIconSize = 200

/** Flips from the old account's icon to the new one's, then shows a check mark. */
export function AccountFlipCard({ from, to, isTurned }: AccountFlipCardProps) {
  const { isDark } = useTheme()
  const turn = useSharedValue(0)
  const checkMark = useSharedValue(0)

  useEffect(() => {
    if (!isTurned) return
    turn.set(withTiming(180, { duration: TRANSITION.turn }))
    const delay = TRANSITION.turn + TRANSITION.beforeCheckMark
    checkMark.set(withDelay(delay, withTiming(1, { duration: TRANSITION.checkMark })))
  }, [isTurned, turn, checkMark])

  const front = useAnimatedStyle(() => ({
    opacity: turn.get() < 90 ? 1 : 0,
    transform: [{ scaleX: interpolate(turn.get(), [0, 90], [1, 0], 'clamp') }],
  }))
  const back = useAnimatedStyle(() => ({
    opacity: turn.get() < 90 ? 0 : 1,
    transform: [{ scaleX: interpolate(turn.get(), [90, 180], [0, 1], 'clamp') }],
  }))
  const badge = useAnimatedStyle(() => ({ transform: [{ scale: checkMark.get() }] }))
  const badgeColor = wispColor('color.background.feedback.success.emphasized', isDark)

  return (
    <View style={styles.card}>
      <Animated.View style={[styles.face, front]}>
        <MerchantIcon account={from} size={accountIconSize} />
      </Animated.View>
      <Animated.View style={[styles.face, back]}>
        <MerchantIcon account={to} size={accountIconSize} />
      </Animated.View>
      <Animated.View style={[styles.badge, { backgroundColor: badgeColor }, badge]}>
        <CheckIcon width={20} fill="white" />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: accountIconSize, height: accountIconSize },
  face: { position: 'absolute' },
  badge: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
