import { lookUp } from '@/utils/lookUp'
import type { CardListFragment } from '../record/cardFragments.generated'
import { utilizationFieldByInterval } from '../spendControls/spendingLimitOptions'

export type SpendProgress = {
  /** In whole percent. */
  progress: number
  /** In minor units. */
  amountUsed: number
  limitAmount: number
  interval: string
  currency: string
}

type Card = Pick<CardListFragment, 'authorizationControls' | 'spendUtilization'>

/** The limit that is closest to being used up; of several, the smallest. */
export function getSpendProgress({ authorizationControls, spendUtilization }: Card): SpendProgress | null {
  const currency = spendUtilization?.currency
  if (!currency) return null
  const candidates = (authorizationControls?.spendingLimits ?? []).flatMap(({ amount, interval }) => {
    const field = lookUp(utilizationFieldByInterval, interval)
    // A limit of 0 has no share that is used.
    if (!field || amount === 0) return []
    const amountUsed = spendUtilization[field]?.total ?? 0
    return [{ share: amountUsed / amount, amountUsed, limitAmount: amount, interval }]
  })
  const [first, ...others] = candidates
  if (!first) return null
  const { share, ...closest } = others.reduce(
    (best, next) =>
      next.share > best.share || (next.share === best.share && next.limitAmount < best.limitAmount)
        ? next
        : best,
    first,
  )
  return { ...closest, progress: Math.round(share * 100), currency }
}
