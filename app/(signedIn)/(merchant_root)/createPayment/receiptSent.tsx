/*
 * Confirms the address a receipt went to, or an empty one if the route has none. Done leaves the
 * payment flow.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { ReceiptSentScreen } from '@/ui/screen/CreatePayment/ReceiptSentScreen'
import { leaveCreatePaymentFlow } from '@/ui/screen/CreatePayment/useCloseCreatePaymentFlow'

export default function CreatePaymentReceiptSent() {
  const { email = '' } = useRouteParams('/createPayment/receiptSent')
  return <ReceiptSentScreen email={email} onDone={leaveCreatePaymentFlow} />
}
