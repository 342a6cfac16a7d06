import { useState } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { approvalRequestConfirmationModalMessages as messages } from '@/money-management/approvals/approvalRequestConfirmationModalMessages'
import { isApprovalPendingErrorCode } from '@/money-management/approvals/approvalErrors'
import { describeApproval } from '@/money-management/approvals/describeApproval'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'

type ApprovalModalProps = { dismissal?: 'screen' | 'modal' }

/** Shows the outcome of an action that needs approval. A justification cannot be added here yet. */
export function ApprovalModal(_props: ApprovalModalProps) {
  const intl = useIntl()
  const state = useApprovalModalState()
  // The state is cleared as soon as the user closes the modal; this keeps the text until the screen unmounts.
  const [shown, setShown] = useState(state)
  if (state && state !== shown) setShown(state)
  const close = useRouterSafeModalDismiss(() => state?.onClose())
  useNavigationOptions({ onClose: close, headerBackVisible: false })
  if (!shown) return null

  const { title, description } = describeApproval(shown)
  return (
    <MessageScreen
      type={isApprovalPendingErrorCode(shown.errorCode) ? undefined : 'error'}
      title={intl.formatMessage(title)}
      subtitle={intl.formatMessage(description)}
      actionText={intl.formatMessage(messages.closeButton)}
      onActionPressed={close}
    />
  )
}
