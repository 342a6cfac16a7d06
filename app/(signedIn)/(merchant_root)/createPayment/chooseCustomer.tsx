import { ChooseCustomer } from '@/ui/screen/Customers/ChooseCustomer'

export default function PaymentCreateChooseCustomer() {
  return <ChooseCustomer />
}
