import { useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { refundSuccessParamsSchema } from './refundParams'
import { RefundSuccessContent } from './RefundSuccessContent'

export function RefundSuccessScreen() {
  const { data: params } = refundSuccessParamsSchema.safeParse(useLocalSearchParams())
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
