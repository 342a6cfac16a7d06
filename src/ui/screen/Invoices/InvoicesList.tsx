/*
 * Shows the same placeholder screen, titled "Invoices", for either variant.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function InvoicesList(_props: { variant?: 'classic' | '2026' }) {
  return <ScreenPlaceholder title="Invoices" />
}
