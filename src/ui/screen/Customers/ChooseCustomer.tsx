/*
 * Shows a placeholder screen titled "Customer" and loads no data.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ChooseCustomer() {
  return <ScreenPlaceholder title="Customer" />
}
