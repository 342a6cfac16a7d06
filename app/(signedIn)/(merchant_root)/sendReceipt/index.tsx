/*
 * Sends a receipt as a flow of its own, outside payment creation, and replaces the form with this
 * flow's confirmation, so going back does not reopen it.
 */
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function SendReceipt() {
  // `amount` arrives as text: `"500"` is passed on as 500, a missing or empty one as `undefined`.
  const { paymentId = '', amount, ...params } = useRouteParams('/sendReceipt')
  const flow = useFlow()
  return (
    <SendReceiptScreen
      {...params}
      paymentId={paymentId}
      amount={amount ? Number(amount) : undefined}
      onReceiptSent={(email) =>
        flow.openStep({ pathname: '/sendReceipt/receiptSent', params: { email } }, { replace: true })
      }
    />
  )
}
