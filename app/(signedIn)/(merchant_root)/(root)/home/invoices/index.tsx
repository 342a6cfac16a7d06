import { useNewUI } from '@/session/access/useNewUI'
import { InvoicesList } from '@/ui/screen/Invoices/InvoicesList'

export default function HomeInvoicesRoute() {
  return <InvoicesList variant={useNewUI() ? '2026' : 'classic'} />
}
