/*
 * Renders a fixed placeholder titled "Transactions", with no list behind it.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CardTransactionsScreenWrapper() {
  return <ScreenPlaceholder title="Transactions" />
}
