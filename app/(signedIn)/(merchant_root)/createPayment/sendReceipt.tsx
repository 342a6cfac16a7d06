/*
 * Lets the user send a receipt as a step of creating a payment, then replaces itself with the
 * confirmation, so going back does not reopen the form.
 */
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function CreatePaymentSendReceipt() {
  // Route parameters are text: `"1250"` becomes 1250 and `"0"` becomes 0, while a missing or empty
  // amount becomes `undefined`.
  const { paymentId = '', amount, ...params } = useRouteParams('/createPayment/sendReceipt')
  const flow = useFlow()
  return (
    <SendReceiptScreen
      {...params}
      paymentId={paymentId}
      amount={amount ? Number(amount) : undefined}
      onReceiptSent={(email) =>
        flow.openStep({ pathname: '/createPayment/receiptSent', params: { email } }, { replace: true })
      }
    />
  )
}
