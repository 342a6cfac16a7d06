/*
 * The iOS counterpart of `AndroidHeaderCloseButton`, with the same props and accessible name. Only
 * the `iOS` slot is filled, so it shows nothing on other platforms.
 */
import { Pressable, StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useIntl } from '@wisp/intl'
import type { HeaderCloseButtonProps } from './AndroidHeaderCloseButton'
import ConditionallyRender from './ConditionallyRender'

export default function IOSHeaderCloseButton({ onPress, disabled }: HeaderCloseButtonProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // The button has no padding, so `hitSlop` supplies the touch area: an icon 24 wide with 20 on
  // either side reacts across 64.
  return (
    <ConditionallyRender
      iOS={
        <Pressable
          testID="ios-header-icon-button"
          accessibilityRole="button"
          accessibilityLabel={intl.formatMessage(navigationMessages.close)}
          onPress={onPress}
          disabled={disabled}
          hitSlop={20}
          style={disabled && styles.disabled}
        >
          <CancelIcon width={24} fill={wispColor('color.icon', isDark)} />
        </Pressable>
      }
    />
  )
}

/**
 * Used only while disabled. Otherwise the style is `false` or `undefined`, which React Native
 * ignores.
 */
const styles = StyleSheet.create({ disabled: { opacity: 0.3 } })
