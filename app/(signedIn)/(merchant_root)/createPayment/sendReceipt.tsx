import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function CreatePaymentSendReceipt() {
  return <SendReceiptScreen />
}
