/*
 * Shows a placeholder screen titled "Payments", without loading any payments.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function InvoicePaymentsList() {
  return <ScreenPlaceholder title="Payments" />
}
