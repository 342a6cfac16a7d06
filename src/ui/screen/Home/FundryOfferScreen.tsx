/*
 * Renders a placeholder screen with the fixed title "Financing offer".
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function FundryOfferScreen() {
  return <ScreenPlaceholder title="Financing offer" />
}
