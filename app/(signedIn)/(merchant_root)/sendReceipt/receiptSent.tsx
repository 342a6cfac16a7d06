import { ReceiptSentScreen } from '@/ui/screen/CreatePayment/ReceiptSentScreen'

export default function ReceiptSent() {
  return <ReceiptSentScreen />
}
