/*
 * Draws a centred line, a prompt followed by a link text, as a single button that reports presses
 * to its caller. It knows nothing of the sheet that opens, and takes its text styles from outside,
 * which lets the classic and the 2026 prompt share it.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { useIntl } from '@wisp/intl'
import { messages } from './feedbackMessages'

/**
 * `textStyle` is applied after the line's own style, so it wins where both set the same property.
 */
type Props = { textStyle: StyleProp<TextStyle>; linkStyle: StyleProp<TextStyle>; onPress: () => void }

/** The line at the foot of a screen that opens a feedback sheet. */
export function FeedbackEntry({ textStyle, linkStyle, onPress }: Props) {
  const intl = useIntl()
  // Needed twice: as the visible link and for the accessibility props of the whole button.
  const link = intl.formatMessage(messages.link)
  return (
    <Pressable
      role="button"
      {...rowLabelProps(link)}
      testID="feedback-prompt-entry"
      onPress={onPress}
      style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
    >
      <Text style={[styles.text, textStyle]}>
        {intl.formatMessage(messages.prompt)} <Text style={linkStyle}>{link}</Text>
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  entry: {
    alignSelf: 'center',
    marginTop: spacing(2),
    paddingVertical: spacing(1.5),
    paddingHorizontal: spacing(2),
  },
  pressed: { opacity: 0.5 },
  text: { textAlign: 'center' },
})
