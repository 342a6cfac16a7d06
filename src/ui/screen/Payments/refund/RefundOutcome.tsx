import { useState } from 'react'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { RefundFailureContent } from './RefundFailureContent'
import type { RefundOperation } from './RefundIntent'
import { useRefundOperation } from './RefundOperationContext'
import { RefundProgressContent } from './RefundProgressContent'
import { RefundSuccessContent } from './RefundSuccessContent'

/** How a refund is doing. Whoever closes this without "Done" hears of its end once more, from the banner. */
export function RefundOutcome({ operation }: { operation: RefundOperation | undefined }) {
  // What was shown last stays while the screen closes, or until an approval is asked for on a screen of its own.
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
      return <RefundSuccessContent amount={shown.amount} currency={shown.currency} onDone={finish} />
    case 'failed':
      return <RefundFailureContent message={shown.message} onRetry={retry} onDone={finish} />
    default:
      return <RefundProgressContent />
  }
}
