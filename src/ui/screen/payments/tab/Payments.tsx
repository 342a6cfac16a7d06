/*
 * Shows a placeholder titled "Payments" and fetches nothing.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function Payments() {
  return <ScreenPlaceholder title="Payments" />
}
