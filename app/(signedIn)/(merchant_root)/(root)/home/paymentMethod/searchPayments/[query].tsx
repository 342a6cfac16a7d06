/*
 * Shows the payments search under home, as `2026` with the new UI, otherwise `classic`.
 */
import { useNewUI } from '@/session/access/useNewUI'
import { SearchPaymentsList } from '@/ui/screen/Payments/paymentMethod/SearchPaymentsList'

export default function HomeSearchPaymentsRoute() {
  return <SearchPaymentsList variant={useNewUI() ? '2026' : 'classic'} />
}
