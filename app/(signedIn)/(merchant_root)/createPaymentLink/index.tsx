/*
 * Shows the form that starts the payment link flow.
 */
import { PaymentLinkCreate } from '@/ui/screen/CreatePaymentLink/PaymentLinkCreate'

export default function CreatePaymentLinkIndex() {
  return <PaymentLinkCreate />
}
