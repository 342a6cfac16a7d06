/*
 * Shows a placeholder titled "Customers" in place of rows.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CustomersList() {
  return <ScreenPlaceholder title="Customers" />
}
