import type { PayoutBalanceTransactionDisplay } from '@/money-management'
import type { useOpenDetail } from '@/navigation/openDetail'

export const PAYMENT_PREFIXES = ['ch_', 'py_', 'pi_', 'pr_']

export const isNavigablePaymentId = (id: string) => PAYMENT_PREFIXES.some((prefix) => id.startsWith(prefix))

/** Null for a row that leads nowhere: a refund, a dispute, a fee. */
export function getBalanceTransactionOnPress(
  { objectId, type, amount }: PayoutBalanceTransactionDisplay,
  openDetail: ReturnType<typeof useOpenDetail>,
): (() => void) | null {
  if (!objectId || !openDetail) return null
  if (isNavigablePaymentId(objectId))
    return () => openDetail('payment', { paymentId: objectId, formattedAmount: amount })
  if (type !== 'payout') return null
  // A payout takes from the balance, but its own title has no sign.
  return () => openDetail('payout', { payoutId: objectId, formattedAmount: amount.replace(/[-−]/, '') })
}
