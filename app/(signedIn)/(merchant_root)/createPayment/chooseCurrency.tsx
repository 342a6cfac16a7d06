import { ChooseCurrency } from '@/ui/screen/CreatePayment/ChooseCurrency'

export default function PaymentCreateChooseCurrency() {
  return <ChooseCurrency />
}
