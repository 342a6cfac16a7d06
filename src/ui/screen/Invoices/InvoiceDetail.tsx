/*
 * Shows a placeholder screen titled "Invoice", without reading any route parameters.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function InvoiceDetail() {
  return <ScreenPlaceholder title="Invoice" />
}
