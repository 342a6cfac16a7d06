/*
 * Shows the invoices under home, as `2026` with the new UI, otherwise `classic`.
 */
import { useNewUI } from '@/session/access/useNewUI'
import { InvoicesList } from '@/ui/screen/Invoices/list/InvoicesList'

export default function HomeInvoicesRoute() {
  return <InvoicesList variant={useNewUI() ? '2026' : 'classic'} />
}
