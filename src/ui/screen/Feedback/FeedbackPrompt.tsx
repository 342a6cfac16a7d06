/*
 * Shows an entry line on classic screens and the bottom sheet that it opens, both behind a feature
 * flag. A press resets the form and presents the sheet, submitting sends the text, and a success
 * closes the sheet again. The thanks wait until `handleDismiss` reports that the sheet has closed.
 * Two refs, `isOpen` and `isToastPending`, tell the handlers whether the sheet is still up and why
 * it is closing.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { FeedbackEntry } from './FeedbackEntry'
import { messages } from './feedbackMessages'
import { FEEDBACK_FLAG, FEEDBACK_MAX_LENGTH, type FeedbackSurface } from './feedbackSurfaces'
import { useSendFeedback } from './useSendFeedback'

type Props = { surface: FeedbackSurface }

/** Asks for suggestions at the end of a classic screen. */
export function FeedbackPrompt(props: Props) {
  // The flag is read outside `Prompt`, so the state and the sheet exist only while it is on.
  return useHasFeatureFlag(FEEDBACK_FLAG) ? <Prompt {...props} /> : null
}

/**
 * Keeps its own state, because it behaves unlike the 2026 sheet (`useFeedbackSheet`): typing removes the error, and a late
 * response applies to the sheet that is open by then.
 */
function Prompt({ surface }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // The screen name follows from the surface: `home` gives `classic_home`, and any other surface
  // gives `balances_overview`.
  const feedback = useSendFeedback(
    {
      feedback_surface: surface,
      feedback_screen: surface === 'home' ? 'classic_home' : 'balances_overview',
      feedback_trigger: 'passive',
    },
    useNewUI(),
  )
  const [text, setText] = useState('')
  const [failed, setFailed] = useState(false)
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // A ref and not state, because `submit` reads it after an await. A state value captured by that
  // closure would still say open after the user has closed the sheet.
  const isOpen = useRef(false)
  // True from a success until the sheet has closed. It lets `handleDismiss` tell a closing caused
  // by a success from one by the user.
  const isToastPending = useRef(false)

  const edit = (next: string) => {
    setText(next)
    setFailed(false)
  }

  // Drops a pending toast first, so that one left from an earlier round cannot turn the next
  // dismissal into thanks. `edit('')` clears the error along with the text.
  const open = () => {
    isToastPending.current = false
    edit('')
    isOpen.current = true
    sheet.current?.present()
    feedback.trackOpened()
  }

  // An outcome that is neither `failed` nor `succeeded` changes nothing here. After a failure the
  // text stays, so the user can send it again.
  const submit = async () => {
    const outcome = await feedback.send(text)
    if (outcome === 'failed') setFailed(true)
    if (outcome !== 'succeeded') return
    setText('')
    // When the user has closed the sheet during the request, no further dismissal will come to
    // show the toast, so the thanks are given at once.
    if (!isOpen.current || !sheet.current) return feedback.showThanks()
    // Has to be set before `dismiss`, since `handleDismiss` reads it to choose between the toast
    // and the dismissal event.
    isToastPending.current = true
    sheet.current.dismiss()
  }

  const handleDismiss = () => {
    isOpen.current = false
    if (isToastPending.current) feedback.showThanks()
    else feedback.trackDismissed()
    isToastPending.current = false
  }

  const description = intl.formatMessage(messages.description)
  return (
    <>
      <FeedbackEntry
        textStyle={[wispTypography['body.medium'], { color: wispColor('color.text', isDark) }]}
        linkStyle={[
          wispTypography['body.medium.emphasized'],
          { color: wispColor('color.text.action.primary', isDark) },
        ]}
        onPress={open}
      />
      <LumoBottomSheet
        ref={sheet}
        scrollable
        keyboardShouldPersistTaps="handled"
        closeButtonStyle="none"
        footerBorder={false}
        onDismiss={handleDismiss}
        footerButtons={[
          {
            text: intl.formatMessage(messages.submit),
            type: 'primary',
            size: 'large',
            enabled: !feedback.isSubmitting && text.trim() !== '',
            isLoading: feedback.isSubmitting,
            action: () => void submit(),
          },
        ]}
      >
        <View style={styles.content}>
          <LumoText role="heading" typography="heading.small" color="color.text">
            {intl.formatMessage(messages.title)}
          </LumoText>
          <LumoText typography="body.medium" color="color.text">
            {description}
          </LumoText>
          <LumoTextInput
            multiline
            color="color.text"
            value={text}
            onChangeText={edit}
            maxLength={FEEDBACK_MAX_LENGTH}
            placeholder={intl.formatMessage(messages.placeholder)}
            textAlignVertical="top"
            editable={!feedback.isSubmitting}
            accessibilityLabel={description}
            testID="feedback-prompt-input"
            style={styles.field}
          />
          {failed && (
            <LumoText role="alert" typography="body.small" color="color.text.feedback.critical">
              {intl.formatMessage(messages.error)}
            </LumoText>
          )}
        </View>
      </LumoBottomSheet>
    </>
  )
}

/**
 * Used as both minimum and maximum, so the field keeps its height however much is typed.
 */
const fieldHeight = 225

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing(2), gap: spacing(1) },
  field: { minHeight: fieldHeight, maxHeight: fieldHeight, marginTop: spacing(1) },
})
