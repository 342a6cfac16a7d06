/*
 * Renders a placeholder titled "Tax category", without props or state.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CreateProductChooseTaxCategory() {
  return <ScreenPlaceholder title="Tax category" />
}
