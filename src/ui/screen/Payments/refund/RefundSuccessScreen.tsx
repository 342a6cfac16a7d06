import { useEffect } from 'react'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { refundSuccessParamsSchema } from './refundParams'
import { RefundSuccessContent } from './RefundSuccessContent'

export function RefundSuccessScreen() {
  const params = useParsedRouteParams('/refund/success', refundSuccessParamsSchema)
  const close = useRouterSafeModalDismiss()
  const isInvalid = !params
  useEffect(() => {
    if (!isInvalid) return
    AppLogger.error('RefundSuccessScreen: invalid params')
    close()
  }, [isInvalid, close])
  return params ? (
    <RefundSuccessContent amount={params.amount} currency={params.currency} onDone={close} />
  ) : null
}
