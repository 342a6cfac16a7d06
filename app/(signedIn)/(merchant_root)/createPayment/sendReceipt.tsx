import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function CreatePaymentSendReceipt() {
  const { paymentId = '', amount, ...params } = useRouteParams('/createPayment/sendReceipt')
  return (
    <SendReceiptScreen
      {...params}
      paymentId={paymentId}
      amount={amount ? Number(amount) : undefined}
      onReceiptSent={(email) =>
        router.replace({
          pathname: '/(signedIn)/(merchant_root)/createPayment/receiptSent',
          params: { email },
        })
      }
    />
  )
}
