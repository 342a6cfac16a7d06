/*
 * Shows a finished refund from route parameters alone, without the shared refund operation. No
 * status is passed on, so the content announces a completed refund, and Done has nothing to
 * acknowledge.
 */
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { refundSuccessParamsSchema } from './refundParams'
import { RefundSuccessContent } from './RefundSuccessContent'

export function RefundSuccessScreen() {
  const params = useParsedRouteParams('/refund/success', refundSuccessParamsSchema)
  const close = useRouterSafeModalDismiss()
  useReportAndDismissInvalidParams({
    isValid: Boolean(params),
    message: 'RefundSuccessScreen: invalid params',
  })
  // Draws nothing for invalid parameters, while the hook above handles them.
  return params ? (
    <RefundSuccessContent amount={params.amount} currency={params.currency} onDone={close} />
  ) : null
}
