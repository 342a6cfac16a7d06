/*
 * Shows one placeholder titled "Customer", with no form behind it.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CustomerEditOrCreate() {
  return <ScreenPlaceholder title="Customer" />
}
