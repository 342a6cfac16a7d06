import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function SendReceipt() {
  const { paymentId = '', amount, ...params } = useRouteParams('/sendReceipt')
  return (
    <SendReceiptScreen
      {...params}
      paymentId={paymentId}
      amount={amount ? Number(amount) : undefined}
      onReceiptSent={(email) => router.replace({ pathname: '/sendReceipt/receiptSent', params: { email } })}
    />
  )
}
