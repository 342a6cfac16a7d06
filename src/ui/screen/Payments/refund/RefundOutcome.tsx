import { useState } from 'react'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { RefundFailureContent } from './RefundFailureContent'
import type { RefundOperation } from './RefundIntent'
import { useRefundOperation } from './RefundOperationContext'
import { RefundProgressContent } from './RefundProgressContent'
import { RefundSuccessContent } from './RefundSuccessContent'

/** A refund's progress or outcome. If the user closes it without "Done", the banner shows the outcome again. */
export function RefundOutcome({ operation }: { operation: RefundOperation | undefined }) {
  // Keeps the last operation visible while the screen closes, or until the approval screen opens.
  const [shown, setShown] = useState(operation)
  if (operation && operation !== shown) setShown(operation)
  const { retry, acknowledge } = useRefundOperation()
  const close = useRouterSafeModalDismiss()
  useNavigationOptions({ onClose: close })
  const finish = () => {
    acknowledge()
    close()
  }
  switch (shown?.kind) {
    case 'succeeded':
      return (
        <RefundSuccessContent
          amount={shown.amount}
          currency={shown.currency}
          status={shown.status}
          onDone={finish}
        />
      )
    case 'failed':
      return (
        <RefundFailureContent
          message={shown.message}
          isUnknown={shown.isUnknown}
          onRetry={retry}
          onDone={finish}
        />
      )
    default:
      return <RefundProgressContent />
  }
}
