/*
 * Draws the cancel icon that closes the onboarding, at the end edge of its parent and below the
 * top safe area. What closing means is left to the caller.
 */
import { Pressable, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useIntl } from '@wisp/intl'

/**
 * The press event is not passed on to onPress. The touch area reaches 8 points beyond the padded
 * icon on each side.
 */
export function OnboardingCloseButton({ onPress }: { onPress: () => void }) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // Needs a SafeAreaProvider above it in the tree.
  const { top } = useSafeAreaInsets()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={intl.formatMessage(navigationMessages.close)}
      hitSlop={8}
      onPress={() => onPress()}
      style={[styles.button, { marginTop: top }]}
    >
      <CancelIcon width={20} height={20} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

const styles = StyleSheet.create({ button: { alignSelf: 'flex-end', padding: spacing(2) } })
