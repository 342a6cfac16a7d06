/*
 * Draws the 2026 feedback sheet: a form with a text field and an error line, and a submit button
 * in the footer. It keeps no state of its own, since the text, the failure, the progress and the
 * handlers arrive as props from the feedback hooks. Showing and closing is left to
 * `FeedbackSheetPresentation`, which gets the form and the button as separate elements.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { LiveText } from '@/platform/liveRegion'
import { useIntl } from '@wisp/intl'
import { messages } from './feedbackMessages'
import { FeedbackSheetPresentation } from './FeedbackSheetPresentation'
import { FEEDBACK_MAX_LENGTH } from './feedbackSurfaces'
import type { FeedbackSheetState } from './useFeedbackSheet'

/**
 * The test ID is the one thing added to the hook's state, so that tests can tell the field of the
 * prompt from that of the sheet that presents itself.
 */
type Props = FeedbackSheetState & { inputTestID: string }

/**
 * The button needs text that is more than white space: `' \n'` trims to an empty string and leaves
 * it disabled. It is also disabled during a request.
 */
export function FeedbackSheet2026(props: Props) {
  const intl = useIntl()
  return (
    <FeedbackSheetPresentation
      visible={props.sheetVisible}
      onRequestClose={props.handleClose}
      onDismissComplete={props.handleDismissComplete}
      backgroundColor={props.backgroundColor}
      content={<Form {...props} />}
      footer={
        <DSButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.submit)}
          enabled={!props.isSubmitting && props.feedbackText.trim() !== ''}
          onPress={props.handleSubmit}
          style={styles.button}
        />
      }
    />
  )
}

/**
 * The field cannot be edited while a request runs, so the text on screen stays the one that was
 * sent. A failure adds a line below the field and leaves the text alone.
 */
function Form({ feedbackText, setFeedbackText, failed, isSubmitting, inputTestID }: Props) {
  const intl = useIntl()
  const { text, stroke, background, feedback } = useSemanticColors()
  // Serves as the visible subtitle and as the field's accessibility label, so a screen reader
  // announces the question on the field as well.
  const subtitle = intl.formatMessage(messages.subtitle)
  return (
    <View style={styles.form}>
      <Text role="heading" style={[TYPOGRAPHY.headingSemiBold, { color: text.primary }]}>
        {intl.formatMessage(messages.title)}
      </Text>
      <Text style={[TYPOGRAPHY.bodyMedium, { color: text.primary }]}>{subtitle}</Text>
      <TextInput
        multiline
        value={feedbackText}
        onChangeText={setFeedbackText}
        maxLength={FEEDBACK_MAX_LENGTH}
        placeholder={intl.formatMessage(messages.placeholder)}
        placeholderTextColor={text.secondary}
        textAlignVertical="top"
        editable={!isSubmitting}
        accessibilityLabel={subtitle}
        testID={inputTestID}
        style={[
          TYPOGRAPHY.bodyMedium,
          styles.field,
          { color: text.primary, borderColor: stroke.default.primary, backgroundColor: background.surface },
        ]}
      />
      {failed && (
        <LiveText role="alert" style={[TYPOGRAPHY.bodySmall, { color: feedback.critical.tertiary }]}>
          {intl.formatMessage(messages.error)}
        </LiveText>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The fixed height keeps the form from growing with the text. The button's `flex: 1` makes it fill
 * the footer, which is a row in the classic sheet.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: padding.spacing5, paddingVertical: padding.spacing2, gap: padding.spacing3 },
  field: {
    height: 180,
    marginTop: padding.spacing3,
    padding: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.small,
  },
  button: { flex: 1 },
})
