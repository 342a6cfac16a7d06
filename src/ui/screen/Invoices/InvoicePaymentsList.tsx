import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function InvoicePaymentsList() {
  return <ScreenPlaceholder title="Payments" />
}
