/*
 * Confirms the address a receipt went to. Done closes this flow, where the twin in `createPayment`
 * calls `leaveCreatePaymentFlow`.
 */
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { ReceiptSentScreen } from '@/ui/screen/CreatePayment/ReceiptSentScreen'

export default function ReceiptSent() {
  const { email = '' } = useRouteParams('/sendReceipt/receiptSent')
  return <ReceiptSentScreen email={email} onDone={useFlow().close} />
}
