/*
 * Shows why a flow failed, in a scrolling middle part, with the buttons fixed below it. The props
 * decide the buttons: with `retry` there are two of medium size, and without it the close button
 * stands alone and large. Closing runs `onClose` if there is one, and otherwise the `close` of
 * `useFlow`. The screen keeps no record of the failure itself, so the caller decides when to show
 * it and when a retry replaces it.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useFlow } from '@/navigation/useFlow'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useTouchPause } from '@/platform/touchPause'
import { doubleTapPause } from '@/platform/touchPause.types'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'

export type FailureScreenProps = {
  title: string
  /**
   * An empty string counts as no message, and no text element is rendered for it.
   */
  message?: string
  /** Replaces the warning icon. */
  icon?: ReactNode
  /** Offer it only where sending again cannot move the money twice. */
  retry?: { label: string; onPress: () => void }
  /** Defaults to "Close". */
  closeLabel?: string
  /** Defaults to "secondary" beside a retry button, and "primary" without one. */
  closeType?: 'primary' | 'secondary'
  /** Defaults to closing the whole flow. */
  onClose?: () => void
}

/** The screen for a failed flow. It always has a close button. */
export function FailureScreen({
  title,
  message,
  icon = <WarningBadge />,
  retry,
  closeLabel,
  closeType = retry ? 'secondary' : 'primary',
  onClose,
}: FailureScreenProps) {
  const intl = useIntl()
  // Read even when `onClose` is given, since a hook can't be called conditionally.
  const flow = useFlow()
  // It may take the place of the form whose button was tapped twice.
  const guard = useTouchPause(doubleTapPause, 'opened')
  // The buttons stay outside the scroll view, so a long message or a large font can't push them
  // off the screen. Both handlers are wrapped in arrow functions, so `retry.onPress` and `onClose`
  // run without the press event as an argument. A function with an optional parameter can then be
  // passed without taking the event for its value.
  return (
    <SafeAreaView style={styles.area}>
      <ScrollView {...scrollRegionProps} alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <View testID="error-view" style={styles.icon}>
          {icon}
        </View>
        <LumoText
          accessibilityRole="header"
          typography="heading.medium"
          color="color.text"
          style={styles.centred}
        >
          {title}
        </LumoText>
        {message ? (
          <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
            {message}
          </LumoText>
        ) : null}
      </ScrollView>
      <View {...guard} style={styles.buttons}>
        {retry && (
          <LumoButton type="primary" size="medium" label={retry.label} onPress={() => retry.onPress()} />
        )}
        <LumoButton
          type={closeType}
          size={retry ? 'medium' : 'large'}
          label={closeLabel ?? intl.formatMessage(navigationMessages.close)}
          onPress={() => (onClose ?? flow.close)()}
        />
      </View>
    </SafeAreaView>
  )
}

/**
 * A component of its own because it reads the theme with a hook. The default value of `icon` only
 * creates the element, and the hook runs when that element is rendered.
 */
function WarningBadge() {
  const { isDark } = useTheme()
  const backgroundColor = wispColor('color.background.feedback.critical.subdued', isDark)
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <WarningIcon width={32} height={32} fill={wispColor('color.icon.feedback.critical', isDark)} />
    </View>
  )
}

/**
 * `flexGrow` lets short content fill the height and sit in the middle, while longer content still
 * scrolls. The badge's radius is half its size of 64, which makes it a circle.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    padding: spacing(3),
  },
  icon: { marginBottom: spacing(1) },
  badge: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  buttons: { gap: spacing(1), padding: spacing(2) },
})
