import { ReceiptSentScreen } from '@/ui/screen/CreatePayment/ReceiptSentScreen'

export default function CreatePaymentReceiptSent() {
  return <ReceiptSentScreen />
}
