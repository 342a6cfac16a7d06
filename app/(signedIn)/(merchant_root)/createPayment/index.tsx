/*
 * Hands the route's parameters to the payment form as its props, unchanged.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { PaymentCreate } from '@/ui/screen/CreatePayment/PaymentCreate'

export default function PaymentCreateIndex() {
  return <PaymentCreate {...useRouteParams('/createPayment')} />
}
