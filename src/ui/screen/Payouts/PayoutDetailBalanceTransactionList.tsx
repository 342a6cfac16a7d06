import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PayoutDetailBalanceTransactionList(_props: { payoutId: string }) {
  return <ScreenPlaceholder title="Transactions" />
}
