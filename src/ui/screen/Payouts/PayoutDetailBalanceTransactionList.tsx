import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PayoutDetailBalanceTransactionList(_props: { payoutId: string }) {
  return <ScreenPlaceholder title="Transactions" />
}
