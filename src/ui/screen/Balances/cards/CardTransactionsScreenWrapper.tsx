import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CardTransactionsScreenWrapper() {
  return <ScreenPlaceholder title="Transactions" />
}
