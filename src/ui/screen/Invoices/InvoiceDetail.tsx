import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function InvoiceDetail() {
  return <ScreenPlaceholder title="Invoice" />
}
