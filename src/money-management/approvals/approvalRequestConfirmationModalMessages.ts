/*
 * Holds the wording of the approval modal as message descriptors, each pairing a translation id
 * with a default English text. Nothing is formatted here: describeApproval returns one title and
 * one description for an error code, and the confirmation hook turns those, along with the labels,
 * buttons and errors, into strings through intl.formatMessage. An opener can replace the
 * descriptions for a submitted and for a conflicting request; the modal's other texts come from
 * this object.
 */
import { message } from '@wisp/intl'

/**
 * Code refers to the property names and translations to the ids, and the two do not match
 * throughout: approvalRequestSubmittedTitle has an id ending in 'title'.
 * justificationDescriptionLabel needs a ruleInstruction value, so 'Attach the invoice' becomes
 * 'Instructions: Attach the invoice', and the hook leaves the line out when there is no
 * instruction. The 1,000 in reasonTooLongError is plain text: the hook shows it when the server
 * returns a too-long code, without counting characters itself.
 */
export const approvalRequestConfirmationModalMessages = {
  approvalRequestSubmittedTitle: message({
    id: 'money_management_common.approvals.requestConfirmationModal.title',
    defaultMessage: 'Approval request submitted',
  }),
  approvalRequestExistsTitle: message({
    id: 'money_management_common.approvals.requestConfirmationModal.existsTitle',
    defaultMessage: 'Approval request already exists',
  }),
  cannotBeOnlyApproverTitle: message({
    id: 'money_management_common.approvals.requestConfirmationModal.cannotBeOnlyApproverTitle',
    defaultMessage: 'Approval request cannot be made',
  }),
  blockedTitle: message({
    id: 'money_management_common.approvals.requestConfirmationModal.blockedTitle',
    defaultMessage: 'Request blocked',
  }),
  approvalRequestSubmittedDescription: message({
    id: 'money_management_common.approvals.requestConfirmationModal.confirmationDescription',
    defaultMessage: 'Your request has been submitted and is awaiting approval.',
  }),
  approvalRequestExistsDescription: message({
    id: 'money_management_common.approvals.requestConfirmationModal.existsDescription',
    defaultMessage: 'A request for this action already exists and is awaiting approval.',
  }),
  cannotBeOnlyApproverDescription: message({
    id: 'money_management_common.approvals.requestConfirmationModal.cannotBeOnlyApproverDescription',
    defaultMessage:
      'This request requires two-party approval but you are the only configured reviewer. Update the approval rule to include another reviewer or have another team member make this request.',
  }),
  blockedDescription: message({
    id: 'money_management_common.approvals.requestConfirmationModal.blockedDescription',
    defaultMessage:
      'This request has been blocked according to an approval rule. Contact an administrator to update the rule and enable two-party approval.',
  }),
  closeButton: message({
    id: 'money_management_common.approvals.requestConfirmationModal.closeButton',
    defaultMessage: 'Close',
  }),
  justificationLabel: message({
    id: 'money_management_common.approvals.requestConfirmationModal.justificationLabel',
    defaultMessage: 'Justification',
  }),
  justificationDescriptionLabel: message({
    id: 'money_management_common.approvals.requestConfirmationModal.justificationDescriptionLabel',
    defaultMessage: 'Instructions: {ruleInstruction}',
  }),
  justificationPlaceholder: message({
    id: 'money_management_common.approvals.requestConfirmationModal.justificationPlaceholder',
    defaultMessage: 'Enter a justification for this request',
  }),
  addJustificationButton: message({
    id: 'money_management_common.approvals.requestConfirmationModal.addJustificationButton',
    defaultMessage: 'Add justification',
  }),
  skipJustificationButton: message({
    id: 'money_management_common.approvals.requestConfirmationModal.skipJustificationButton',
    defaultMessage: 'Skip justification',
  }),
  reasonTooLongError: message({
    id: 'money_management_common.approvals.requestConfirmationModal.reasonTooLongError',
    defaultMessage: 'Justification must be 1,000 characters or fewer.',
  }),
  justificationGenericError: message({
    id: 'money_management_common.approvals.requestConfirmationModal.justificationGenericError',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
} as const
