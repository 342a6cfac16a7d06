/*
 * Renders a placeholder titled "Currency", without props or state.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CreateProductChooseCurrency() {
  return <ScreenPlaceholder title="Currency" />
}
