/*
 * Shows the "Payments" placeholder, the same for either variant.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentsList(_props: { variant?: 'classic' | '2026' }) {
  return <ScreenPlaceholder title="Payments" />
}
