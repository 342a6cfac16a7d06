import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useTouchPause } from '@/platform/touchPause'
import { doubleTapPause } from '@/platform/touchPause.types'
import LumoButton from '@/ui/kit/LumoButton'
import { MessageText } from '@/ui/kit/MessageText'

export type SuccessScreenProps = {
  /** Replaces the check mark. */
  icon?: ReactNode
  title?: string
  subtitle?: string
  /** The button is shown only when both this and `onActionPressed` are set. */
  actionText?: string
  onActionPressed?: () => void
}

/** The screen shown after an action has succeeded. */
export function SuccessScreen({ icon, title, subtitle, actionText, onActionPressed }: SuccessScreenProps) {
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const arrival = useArrival()
  // The result may take the place of the form whose button was tapped twice.
  const guard = useTouchPause(doubleTapPause, 'opened')
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <Animated.View style={[styles.icon, arrival.icon]}>
          {icon ?? <CheckCircleIcon width={48} height={48} fill={wispColor('color.hue.green.500', isDark)} />}
        </Animated.View>
        <Animated.View style={[styles.text, arrival.text]}>
          <MessageText title={title} subtitle={subtitle} />
        </Animated.View>
      </View>
      {actionText && onActionPressed ? (
        <View
          {...guard}
          testID="success-screen-footer"
          style={[styles.footer, { marginBottom: bottom || spacing(2) }]}
        >
          <LumoButton type="primary" size="large" label={actionText} onPress={() => onActionPressed()} />
        </View>
      ) : null}
    </View>
  )
}

const sink = spacing(1)

/** The entrance animation, played once: the icon scales in and the text slides down. */
function useArrival() {
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.set(withTiming(1, { duration: 500 }))
  }, [progress])
  return {
    icon: useAnimatedStyle(() => ({
      opacity: progress.get(),
      transform: [{ scaleX: progress.get() }, { scale: 0.6 + 0.4 * progress.get() }],
    })),
    text: useAnimatedStyle(() => ({
      opacity: progress.get(),
      transform: [{ translateY: sink * progress.get() }],
    })),
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing(2) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { marginBottom: spacing(2) },
  // A long email address breaks instead of leaving the page.
  text: { maxWidth: '100%' },
  footer: { width: '100%' },
})
