/*
 * Shows the approval dialog inside the subscription flow, dismissed as a modal.
 */
import { ApprovalModal } from '@/ui/screen/Approvals/ApprovalModal'

export default function ApprovalConfirmationScreen() {
  return <ApprovalModal dismissal="modal" />
}
