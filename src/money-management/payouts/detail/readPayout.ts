import usePayoutDetailQuery from './usePayoutDetailQuery'
import type { PayoutDetailQuery } from './usePayoutDetailQuery.generated'

export type DetailedPayout = NonNullable<PayoutDetailQuery['v1PayoutsPayout']>

type PayoutResult<Payout> = { data?: { v1PayoutsPayout: Payout | null }; loading: boolean; error?: Error }

/** Null until the first result. Throws for the section's error view, also when a refetch over cached data has failed. */
export function readPayout<Payout>({ data, loading, error }: PayoutResult<Payout>): Payout | null {
  if (loading && !data) return null
  if (error) throw error
  if (!data?.v1PayoutsPayout) throw new Error('Payout not found')
  return data.v1PayoutsPayout
}

export const usePayoutDetail = (payoutId: string, component: string): DetailedPayout | null =>
  readPayout(usePayoutDetailQuery({ variables: { input: { payout: payoutId } }, component }))
