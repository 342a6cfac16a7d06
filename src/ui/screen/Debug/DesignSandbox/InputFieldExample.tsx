/*
 * Draws a label, a bordered box with a value, and an inline message out of plain texts and views,
 * so there is no input to focus or edit. The message's type does double duty: it travels to the
 * message component with the other props, and it also picks the icon at the end of the box.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DSInlineMessage, type DSInlineMessageProps } from '@/design-system/field/DSInlineMessage'
import { CancelCircleIcon, CheckCircleIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

type InputFieldExampleProps = { label: string; value: string; message: DSInlineMessageProps }

/** A static, non-editable picture of a filled-in field. */
export function InputFieldExample({ label, value, message }: InputFieldExampleProps) {
  const { background, feedback, stroke, text } = useSemanticColors()
  // Only 'success' and 'error' bring an icon. For another type both conditions are false and the
  // value gets the full width of the row.
  return (
    <View style={styles.example}>
      <Text style={[TYPOGRAPHY.labelMediumEmphasized, { color: text.primary }]}>{label}</Text>
      <View
        style={[styles.box, { borderColor: stroke.default.primary, backgroundColor: background.surface }]}
      >
        <Text numberOfLines={1} style={[TYPOGRAPHY.bodyMedium, styles.value, { color: text.primary }]}>
          {value}
        </Text>
        {message.type === 'success' && <CheckCircleIcon width={20} fill={feedback.positive.tertiary} />}
        {message.type === 'error' && <CancelCircleIcon width={20} fill={feedback.critical.tertiary} />}
      </View>
      <DSInlineMessage {...message} />
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The flex on value gives the text whatever width the icon leaves. Together with numberOfLines={1}
 * it cuts a long value short instead of letting it push the icon out of the box.
 */
const styles = StyleSheet.create({
  example: { gap: padding.spacing2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.medium,
  },
  value: { flex: 1 },
})
