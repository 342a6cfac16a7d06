import { PaymentLinkCreated } from '@/ui/screen/CreatePaymentLink/PaymentLinkCreated'

export default function PaymentLinkCreatedIndex() {
  return <PaymentLinkCreated />
}
