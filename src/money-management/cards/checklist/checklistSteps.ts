/**
 * Decides the state of each checklist step from plain facts, without hooks or requests. Each
 * function looks at completion first, so a finished step shows as complete whatever else holds. In
 * the two functions that take a right, a missing right then gives null, which the caller drops
 * from the list, while an obstacle that has to go away first gives a blocked step.
 */
type StepId = 'activate' | 'add_to_wallet' | 'add_funds' | 'set_limits'

/** Only an actionable step can have an action. A blocked one has to wait for something else. */
export type CardChecklistStep =
  { id: StepId; status: 'complete' | 'blocked' } | { id: StepId; status: 'actionable'; onAction?: () => void }

export function getActivateStep({
  isCardActive,
  hasCardholderRequirementBlock,
  onActivate,
}: {
  isCardActive: boolean
  hasCardholderRequirementBlock: boolean
  onActivate: () => void
}): CardChecklistStep {
  const id = 'activate'
  if (isCardActive) return { id, status: 'complete' }
  if (hasCardholderRequirementBlock) return { id, status: 'blocked' }
  return { id, status: 'actionable', onAction: onActivate }
}

export function getAddToWalletStep({
  isCardActive,
  isWalletAddComplete = false,
}: {
  isCardActive: boolean
  isWalletAddComplete?: boolean
}): CardChecklistStep {
  const id = 'add_to_wallet'
  if (isWalletAddComplete) return { id, status: 'complete' }
  // No onAction is set here, so an actionable wallet step reaches the caller without a callback.
  return { id, status: isCardActive ? 'actionable' : 'blocked' }
}

export function getAddFundsStep({
  fundsAmountInCardCurrency,
  isFundsLoading,
  onAddFunds,
  canAddFunds,
}: {
  /** In minor units; undefined while unknown. */
  fundsAmountInCardCurrency: number | undefined
  isFundsLoading: boolean
  onAddFunds?: (() => void) | undefined
  canAddFunds: boolean
}): CardChecklistStep | null {
  const id = 'add_funds'
  if (fundsAmountInCardCurrency !== undefined && fundsAmountInCardCurrency > 0) {
    return { id, status: 'complete' }
  }
  if (!canAddFunds) return null
  // An unknown amount blocks the step only after loading: undefined while loading stays actionable
  // if there is an action, undefined afterwards is blocked. A known 0 does not block.
  const isUndetermined = fundsAmountInCardCurrency === undefined && !isFundsLoading
  if (isUndetermined || !onAddFunds) return { id, status: 'blocked' }
  return { id, status: 'actionable', onAction: onAddFunds }
}

export function getSetLimitsStep({
  hasSpendingControls,
  onOpenSpendLimits,
  canSetLimits,
}: {
  hasSpendingControls: boolean
  onOpenSpendLimits: () => void
  canSetLimits: boolean
}): CardChecklistStep | null {
  const id = 'set_limits'
  if (hasSpendingControls) return { id, status: 'complete' }
  return canSetLimits ? { id, status: 'actionable', onAction: onOpenSpendLimits } : null
}
