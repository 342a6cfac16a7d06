/*
 * Chooses the modal's wording by a switch on the error code and returns message descriptors, not
 * text, so the caller has to format them.
 */
import type { ApprovalModalState } from './ApprovalModalContext'
import { approvalRequestConfirmationModalMessages as messages } from './approvalRequestConfirmationModalMessages'

/** Returns the modal's title and description for an approval error code. */
export function describeApproval(state: ApprovalModalState) {
  switch (state.errorCode) {
    // An opener can replace this description but not the title.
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
    // Pending codes have no case of their own: 'approval_required_pending' lands here, as does an
    // unknown code.
    default:
      return {
        title: messages.approvalRequestSubmittedTitle,
        description: state.descriptionForSuccessfulRequest ?? messages.approvalRequestSubmittedDescription,
      }
  }
}
