/*
 * Draws the close icon in a header on Android and in a browser. On iOS it shows nothing, because
 * `ConditionallyRender` gets no `iOS` content. The icon has no text, so a screen reader gets its
 * name from the translated close message.
 */
import { Pressable, StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useIntl } from '@wisp/intl'
import ConditionallyRender from './ConditionallyRender'

/**
 * The iOS button takes these props too, so `HeaderCloseButton` can spread one object into both.
 * `disabled` accepts an explicit `undefined`, so an unset prop can be passed on.
 */
export type HeaderCloseButtonProps = { onPress: () => void; disabled?: boolean | undefined }

export default function AndroidHeaderCloseButton({ onPress, disabled }: HeaderCloseButtonProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  return (
    <ConditionallyRender
      android={
        <Pressable
          testID="android-header-close-button"
          accessibilityRole="button"
          accessibilityLabel={intl.formatMessage(navigationMessages.close)}
          onPress={onPress}
          disabled={disabled}
          hitSlop={6}
          style={styles.button}
        >
          <CancelIcon width={20} fill={wispColor('color.icon', isDark)} />
        </Pressable>
      }
    />
  )
}

const styles = StyleSheet.create({
  button: {
    marginEnd: spacing(3),
    padding: spacing(1.5),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
