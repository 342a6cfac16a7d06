import { PaymentLinkShare } from '@/ui/screen/CreatePaymentLink/PaymentLinkShare'

export default function SharePaymentLinkIndex() {
  return <PaymentLinkShare />
}
