/*
 * Accepts a variant but draws the same "Payments" placeholder regardless.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SearchPaymentsList(_props: { variant?: 'classic' | '2026' }) {
  return <ScreenPlaceholder title="Payments" />
}
