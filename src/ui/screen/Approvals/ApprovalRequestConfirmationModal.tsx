/*
 * Draws the result of an approval request as an icon, a title and a description, with an optional
 * field for a justification and a footer of buttons. Texts, field value, flags and callbacks
 * arrive in one ApprovalRequestConfirmation object, which is handed on whole to the field and the
 * footer, so both follow the same showJustification flag. The components hold no state of their
 * own: typing goes out through onJustificationChange and comes back as a new value. The error code
 * takes another route, a context, and affects only the icon and its colour.
 */
import { createContext, useContext } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import LumoText from '@/design-system/classic/LumoText'
import { Surface, useSurfaceColor } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckCircleIcon, WarningCircleIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { isApprovalPendingErrorCode } from '@/money-management/approvals/approvalErrors'
import {
  type ApprovalRequestConfirmation,
  ApprovalRequestConfirmationModalHeadless,
} from '@/money-management/approvals/ApprovalRequestConfirmationModalHeadless'
import { attach } from '@/money-management/core/attach'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { message, useIntl } from '@wisp/intl'

const approvalsMessages = {
  approvalRequestUpdatedToast: message({
    id: 'tillbook_app.approvals.requestConfirmationModal.approvalRequestUpdatedToast',
    defaultMessage: 'Approval request updated',
  }),
}

/**
 * Carries the error code, if there is one, past the attached component, whose props have no place
 * for it here. Without a provider the value is undefined, which counts as a success.
 */
export const ApprovalModalErrorCodeContext = createContext<string | undefined>(undefined)

function ApprovalRequestConfirmationModalUi(props: ApprovalRequestConfirmation) {
  const { isDark } = useTheme()
  const errorCode = useContext(ApprovalModalErrorCodeContext)
  // Three cases: no code gives the green check, a code that isApprovalPendingErrorCode accepts
  // gives the same check, and any other code gives the warning in the destructive colour. The
  // undefined test comes first, so the helper is only called with a real string.
  const isRefused = errorCode !== undefined && !isApprovalPendingErrorCode(errorCode)
  const Icon = isRefused ? WarningCircleIcon : CheckCircleIcon
  // The footer sits outside the scroll view, so the buttons stay in reach while a long description
  // or justification scrolls. Taps are kept as "handled" so that a press on a control inside the
  // scroll view works while the keyboard is open.
  return (
    <Surface style={styles.fill}>
      <KeyboardAwareScrollView
        {...scrollRegionProps}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        bottomOffset={spacing(20)}
        contentContainerStyle={styles.content}
      >
        <View style={styles.outcome}>
          <Icon
            width={48}
            height={48}
            fill={wispColor(isRefused ? 'color.text.action.destructive' : 'color.hue.green.500', isDark)}
          />
          <LumoText role="heading" typography="body.large" color="color.text" style={styles.centred}>
            {props.title}
          </LumoText>
          <LumoText typography="body.medium" color="color.text" style={styles.centred}>
            {props.description}
          </LumoText>
        </View>
        {props.showJustification && <JustificationField {...props} />}
      </KeyboardAwareScrollView>
      <Footer {...props} />
    </Surface>
  )
}

/**
 * A controlled field: the text shown is props.justification, so an edit that onJustificationChange
 * does not store will not stay. Editing is blocked while submitting, which keeps the text on
 * screen equal to the one being sent. The error has the alert role so that screen readers can
 * announce it.
 */
function JustificationField(props: ApprovalRequestConfirmation) {
  return (
    <View style={styles.field}>
      <LumoText typography="label.large.emphasized" color="color.text">
        {props.justificationLabel}
      </LumoText>
      {props.justificationDescription && (
        <LumoText typography="body.small" color="color.text.subdued">
          {props.justificationDescription}
        </LumoText>
      )}
      <LumoTextInput
        multiline
        color="color.text"
        textAlignVertical="top"
        accessibilityLabel={props.justificationLabel}
        value={props.justification}
        onChangeText={props.onJustificationChange}
        editable={!props.submitting}
        placeholder={props.justificationPlaceholder}
      />
      {props.justificationError && (
        <LumoText role="alert" typography="body.small" color="color.text.feedback.critical">
          {props.justificationError}
        </LumoText>
      )}
    </View>
  )
}

/**
 * With a justification there are two buttons, skip and submit, and skipping is simply onClose.
 * Without one a single button closes the modal.
 */
function Footer(props: ApprovalRequestConfirmation) {
  const intl = useIntl()
  const backgroundColor = useSurfaceColor()
  // The hook renders the footer again when the window changes size, so a rotation can switch the
  // layout. A width of 359 stacks the buttons and 360 does not, unless the row layout asks for
  // stacking anyway.
  const { width } = useWindowDimensions()
  // Side by side, the two labels would be cut.
  const isStacked = useRowStacking().stackAccessories || width < 360
  // Side by side, flex 1 gives both buttons an equal share of the row. When stacked the style is
  // false, which adds nothing. The const assertion keeps 'large' a literal type, so the object can
  // be spread into the button.
  const button = { size: 'large', style: !isStacked && styles.fill } as const
  // The toast waits for the result and appears only when submitted is true. Otherwise nothing
  // happens here, and an error text has to arrive through props.justificationError. Closing the
  // modal is not done here either.
  const submit = async () => {
    const { submitted } = await props.onSubmitJustification()
    if (submitted) showToast('neutral', intl.formatMessage(approvalsMessages.approvalRequestUpdatedToast))
  }
  return (
    <StickyFormFooter style={[styles.footer, !isStacked && styles.row, { backgroundColor }]}>
      {props.showJustification ? (
        <>
          <LumoButton
            {...button}
            type="secondary"
            label={props.skipJustificationLabel}
            onPress={props.onClose}
          />
          <LumoButton
            {...button}
            type="primary"
            label={props.submitJustificationLabel}
            enabled={props.canSubmit}
            isLoading={props.submitting}
            onPress={() => void submit()}
          />
        </>
      ) : (
        <LumoButton {...button} type="primary" label={props.closeLabel} onPress={props.onClose} />
      )}
    </StickyFormFooter>
  )
}

/**
 * Only the attached component is exported, not the bare UI, so the two halves must keep agreeing
 * on ApprovalRequestConfirmation.
 */
export const ApprovalRequestConfirmationModal = attach(
  ApprovalRequestConfirmationModalHeadless,
  ApprovalRequestConfirmationModalUi,
  {
    uuid: '00IOZB2X',
    project: 'qoz',
    component: 'ApprovalRequestConfirmationModal',
    headlessComponent: 'ApprovalRequestConfirmationModalHeadless',
    ErrorComponent: false,
    LoadingFallback: false,
  },
)

/**
 * The fill style serves both the whole surface and the buttons in a row, so a change to it affects
 * both.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: spacing(2), gap: spacing(4) },
  outcome: { alignItems: 'center', gap: spacing(1.5), paddingTop: spacing(2) },
  centred: { textAlign: 'center' },
  field: { gap: spacing(1) },
  footer: { padding: spacing(2), gap: spacing(1.5) },
  row: { flexDirection: 'row' },
})
