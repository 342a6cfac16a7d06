import type { ReactNode } from 'react'
import { lookUp } from '@/utils/lookUp'
import type { CardSpendUtilizationFragment } from '../record/cardFragments.generated'
import { utilizationFieldByInterval } from '../spendControls/spendingLimitOptions'

export type SpendUtilizationResult = {
  /** In minor units, as the limit. Each has a currency of its own. */
  spentAmount: number
  limitAmount: number | null
  /** In whole percent, above 100 if more was spent than the limit allows. */
  progress: number | null
}

type CardSpendUtilizationHeadlessProps = {
  spendUtilization: CardSpendUtilizationFragment | null | undefined
  authorizationControls:
    { spendingLimits: readonly { amount: number; interval: string }[] | null } | null | undefined
  /** The limit's interval. */
  selector: string
  children: (result: SpendUtilizationResult) => ReactNode
}

/** How much of one limit the card has used in the current period. */
export function CardSpendUtilizationHeadless({
  spendUtilization,
  authorizationControls,
  selector,
  children,
}: CardSpendUtilizationHeadlessProps) {
  const field = lookUp(utilizationFieldByInterval, selector)
  const spentAmount = (field && spendUtilization?.[field]?.total) ?? 0
  const limits = authorizationControls?.spendingLimits
  const limitAmount = limits?.find(({ interval }) => interval === selector)?.amount ?? null
  const progress = field && limitAmount !== null ? getPercentageUsed(spentAmount, limitAmount) : null
  return children({ spentAmount, limitAmount, progress: progress === null ? null : Math.round(progress) })
}

/** A limit of 0 is used up from the start. */
const getPercentageUsed = (spent: number, limit: number) => (limit === 0 ? 100 : (spent / limit) * 100)
