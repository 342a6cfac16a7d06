/*
 * Draws a header button with a text label on Android and in a browser. Only the `android` slot is
 * filled, so on iOS it shows nothing and a screen must offer the action there in another way.
 */
import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import ConditionallyRender from './ConditionallyRender'

/**
 * `text` is shown as given, so the caller passes it already translated.
 */
type AndroidHeaderTextButtonProps = { onPress: () => void; text: string; disabled?: boolean }

export default function AndroidHeaderTextButton({ onPress, text, disabled }: AndroidHeaderTextButtonProps) {
  return (
    <ConditionallyRender
      android={
        <LumoPressableText
          testID="android-header-text-button"
          typography="label.medium"
          color="color.text.action.primary"
          onPress={onPress}
          disabled={disabled}
          style={styles.button}
        >
          {text}
        </LumoPressableText>
      }
    />
  )
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
