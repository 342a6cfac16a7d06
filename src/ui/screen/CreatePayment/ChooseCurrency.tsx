/*
 * Renders a placeholder screen titled "Currency", without state or input.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function ChooseCurrency() {
  return <ScreenPlaceholder title="Currency" />
}
