import { useEffect, useState } from 'react'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { InPersonRefund } from './InPersonRefund'
import { OnlineRefund } from './OnlineRefund'
import { useRefundOperation } from './RefundOperationContext'
import { RefundOutcome } from './RefundOutcome'
import { refundParamsSchema } from './refundParams'

/** The only payment method that is refunded by tapping the card on a reader again. */
const inPersonMethod = 'interac_present'

export function RefundScreen() {
  const params = useParsedRouteParams('/refund', refundParamsSchema)
  const { operation } = useRefundOperation()
  // Decided once, on mount: if the operation is cleared later, it is because the user dismissed it.
  const [isNothingLeft] = useState(Boolean(params?.source) && !operation)
  useReportAndDismissInvalidParams({ isValid: Boolean(params), message: 'RefundScreen: invalid params' })

  if (!params) return null
  if (isNothingLeft) return <CloseFlow />
  if (params.source) return <RefundOutcome operation={operation} />
  return params.paymentMethodType === inPersonMethod ? (
    <InPersonRefund key={params.chargeId} params={params} />
  ) : (
    <OnlineRefund key={params.chargeId} params={params} />
  )
}

function CloseFlow() {
  const close = useRouterSafeModalDismiss()
  useEffect(close, [close])
  return null
}
