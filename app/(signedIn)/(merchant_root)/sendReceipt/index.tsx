import { SendReceiptScreen } from '@/ui/screen/CreatePayment/SendReceiptScreen'

export default function SendReceipt() {
  return <SendReceiptScreen />
}
