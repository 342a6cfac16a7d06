/*
 * Shows the payments under home, as `2026` with the new UI, otherwise `classic`.
 */
import { useNewUI } from '@/session/access/useNewUI'
import { PaymentsList } from '@/ui/screen/Payments/list/PaymentsList'

export default function HomePaymentsRoute() {
  return <PaymentsList variant={useNewUI() ? '2026' : 'classic'} />
}
