/*
 * Renders a placeholder titled "New product", without props or state.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ProductCreate() {
  return <ScreenPlaceholder title="New product" />
}
