/*
 * Works out what an approval modal shows and passes it to a render function as ready text, flags
 * and handlers. The hook takes the request's id and the rule's instruction from the outcome itself
 * or, failing that, from the error, and picks the title and description by error code. Typed text
 * stays in local state until onSubmitJustification sends it with that id. Success closes the
 * modal; a returned error keeps it open with a message that the next edit clears.
 */
import { type ReactNode, useRef, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useIntl } from '@wisp/intl'
import {
  extractApprovalRequestId,
  extractRuleInstruction,
  isApprovalPendingErrorCode,
} from './approvalErrors'
import type { ApprovalModalState } from './ApprovalModalContext'
import { approvalRequestConfirmationModalMessages as messages } from './approvalRequestConfirmationModalMessages'
import useSetApprovalRequestReasonMutation from './useSetApprovalRequestReasonMutation'

export type ApprovalRequestConfirmation = {
  title: string
  description: string
  showJustification: boolean
  justification: string
  onJustificationChange: (text: string) => void
  justificationError: string | undefined
  justificationLabel: string
  justificationDescription: string | undefined
  justificationPlaceholder: string
  submitJustificationLabel: string
  skipJustificationLabel: string
  closeLabel: string
  submitting: boolean
  /**
   * False for blank text such as three spaces. The view has to honour it, since
   * onSubmitJustification does not check it.
   */
  canSubmit: boolean
  /**
   * The approvalRequestId comes only with submitted: true.
   */
  onSubmitJustification: () => Promise<{ submitted: boolean; approvalRequestId?: string }>
  onClose: () => void
}

type Outcome = Omit<ApprovalModalState, 'onClose' | 'flow'>

type Props = Outcome & {
  token: CapabilityToken | undefined
  onClose: () => void
  children: (confirmation: ApprovalRequestConfirmation) => ReactNode
}

/**
 * Both codes lead to the same message. The element type is unknown so that includes accepts a code
 * of any type.
 */
const tooLongCodes: unknown[] = ['approvals_submit_reason_too_long', 'invalid_limited_length_string']

/** Tells what became of an action that met an approval rule, and sends the user's justification for it. */
export function ApprovalRequestConfirmationModalHeadless({ children, ...props }: Props) {
  return children(useConfirmation(props))
}

function useConfirmation({
  token,
  onClose,
  ...outcome
}: Omit<Props, 'children'>): ApprovalRequestConfirmation {
  const intl = useIntl()
  const [setReason, { loading }] = useSetApprovalRequestReasonMutation()
  const [reason, setReasonText] = useState('')
  const [justificationError, setJustificationError] = useState<string>()
  // A ref changes at once, whereas loading changes with a render, so a second click before that
  // render is turned away too.
  const isInFlight = useRef(false)
  // An id given by the opener wins over one found in the error.
  const id = outcome.approvalRequestId ?? extractApprovalRequestId(outcome.error)
  const ruleInstruction = outcome.ruleInstruction ?? extractRuleInstruction(outcome.error)

  const onSubmitJustification = async () => {
    // With no id there is nothing to attach the text to, so the call just closes the modal and
    // reports submitted: false.
    if (!id) onClose()
    if (!id || isInFlight.current) return { submitted: false }
    isInFlight.current = true
    const { error } = await setReason({ token, variables: { input: { id, reason } } })
    isInFlight.current = false
    if (!error) {
      // Runs before the caller gets the result, so code that awaits the submission must not count
      // on the modal still being open.
      onClose()
      return { submitted: true, approvalRequestId: id }
    }
    // One matching code among the GraphQL errors is enough; without a match, or with an empty
    // list, the generic text is shown.
    const isTooLong = error.graphQLErrors.some(({ extensions }) =>
      tooLongCodes.includes(extensions?.error?.code),
    )
    setJustificationError(
      intl.formatMessage(isTooLong ? messages.reasonTooLongError : messages.justificationGenericError),
    )
    return { submitted: false }
  }

  const { title, description } = describeApproval(outcome)
  return {
    title: intl.formatMessage(title),
    description: intl.formatMessage(description),
    // Without the request's id, a typed justification could not be sent.
    showJustification: isApprovalPendingErrorCode(outcome.errorCode) && Boolean(id),
    justification: reason,
    onJustificationChange: (text) => {
      setReasonText(text)
      setJustificationError(undefined)
    },
    justificationError,
    justificationLabel: intl.formatMessage(messages.justificationLabel),
    justificationDescription: ruleInstruction
      ? intl.formatMessage(messages.justificationDescriptionLabel, { ruleInstruction })
      : undefined,
    justificationPlaceholder: intl.formatMessage(messages.justificationPlaceholder),
    submitJustificationLabel: intl.formatMessage(messages.addJustificationButton),
    skipJustificationLabel: intl.formatMessage(messages.skipJustificationButton),
    closeLabel: intl.formatMessage(messages.closeButton),
    submitting: loading,
    canSubmit: reason.trim() !== '',
    onSubmitJustification,
    onClose,
  }
}

function describeApproval(state: Outcome) {
  switch (state.errorCode) {
    case 'approvals_conflicting_approval_request_exists':
      return {
        title: messages.approvalRequestExistsTitle,
        description: state.descriptionForConflictingRequest ?? messages.approvalRequestExistsDescription,
      }
    case 'approvals_cannot_be_only_approver_of_own_request':
      return {
        title: messages.cannotBeOnlyApproverTitle,
        description: messages.cannotBeOnlyApproverDescription,
      }
    case 'approvals_request_blocked':
    case 'action_blocked':
      return { title: messages.blockedTitle, description: messages.blockedDescription }
    // Reached by the four pending codes and by any code not listed above, since errorCode is a
    // plain string. For example, 'approval_required' without a replacement description gives the
    // title 'Approval request submitted'.
    default:
      return {
        title: messages.approvalRequestSubmittedTitle,
        description: state.descriptionForSuccessfulRequest ?? messages.approvalRequestSubmittedDescription,
      }
  }
}
