/*
 * Opens the shared customer picker as a step of creating a payment.
 */
import { ChooseCustomer } from '@/ui/screen/Customers/picker/ChooseCustomer'

export default function PaymentCreateChooseCustomer() {
  return <ChooseCustomer />
}
