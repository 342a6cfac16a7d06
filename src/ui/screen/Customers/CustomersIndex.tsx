/*
 * Shows a placeholder titled "Customers" and holds no state.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CustomersIndex() {
  return <ScreenPlaceholder title="Customers" />
}
