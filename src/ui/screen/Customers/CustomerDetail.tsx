/*
 * Shows a placeholder titled "Customer", without reading any route parameter.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CustomerDetail() {
  return <ScreenPlaceholder title="Customer" />
}
