/*
 * Shows the payment link for review within its creation flow.
 */
import { PaymentLinkReview } from '@/ui/screen/CreatePaymentLink/PaymentLinkReview'

export default function ReviewPaymentLink() {
  return <PaymentLinkReview />
}
