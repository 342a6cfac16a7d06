/*
 * Shows the optional internal note with its label, its input and its validation error. Text goes
 * through the validation hook on its way to the owner, which holds the value. Between them an
 * empty note is null, while the input itself needs a string, so the two are converted in both
 * directions.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import {
  INTERNAL_NOTE_MAX_LENGTH,
  useInternalNoteFieldValidation,
} from '@/money-management/transfer/validation/useInternalNoteFieldValidation'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { transferInputMessages as messages } from './transferInputMessages'

/**
 * A null value means that there is no note. `onValidate` gets undefined when there is no error.
 */
type Props = {
  value: string | null
  onChange: (text: string | null) => void
  onValidate: (code: string | undefined) => void
}

export function TransferInternalNoteField({ value, onChange, onValidate }: Props) {
  const intl = useIntl()
  const label = intl.formatMessage(messages.internalNote)
  // Clearing the input shows the conversion: the text '' becomes null for `onChangeCallback`, and
  // the input shows a null value as '' again.
  const { validationError, onChangeCallback } = useInternalNoteFieldValidation({
    value,
    // The hook may pass undefined, which the owner's `onChange` does not accept.
    onChange: (text) => onChange(text ?? null),
    onValidate,
  })
  // One text serves for whichever error code the hook returns, as length is the one rule that it
  // describes.
  return (
    <View style={styles.field}>
      <View style={styles.labels}>
        <LumoText typography="heading.small" color="color.text">
          {label}
        </LumoText>
        <LumoText typography="label.medium" color="color.text.subdued">
          {intl.formatMessage(messages.optional)}
        </LumoText>
      </View>
      <LumoTextInput
        color="color.text"
        accessibilityLabel={label}
        placeholder={intl.formatMessage(messages.internalNotePlaceholder)}
        multiline
        numberOfLines={3}
        textAlignVertical="top"
        maxLength={INTERNAL_NOTE_MAX_LENGTH}
        value={value ?? ''}
        onChangeText={(text) => onChangeCallback(text || null)}
      />
      {validationError && (
        <LumoText
          accessibilityLiveRegion="polite"
          typography="label.small"
          color="color.text.feedback.critical"
        >
          {intl.formatMessage(messages.internalNoteTooLong)}
        </LumoText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: spacing(1) },
  labels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing(1) },
})
