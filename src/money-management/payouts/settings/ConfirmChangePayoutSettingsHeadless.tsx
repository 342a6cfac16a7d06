/*
 * Gathers what a confirmation screen needs and performs the save through the host's callback. Two
 * queries supply the current schedule and the coming payout dates, while local state follows the
 * latest submission. A call to `confirm` marks the submission as running, awaits the callback,
 * then records the outcome and returns it.
 */
import { checkPermissions } from '@wisp/data'
import { type ReactNode, useCallback, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useFuturePayoutsQuery from '../list/useFuturePayoutsQuery'
import type { RevenueSplittingInput, RevenueSplittingUpdate } from './revenueSplitting'
import usePayoutSettingsQuery from './usePayoutSettingsQuery'

export type ConfirmChangePayoutSettingsResult = {
  isLoading: boolean
  isSubmitting: boolean
  error: Error | null
  onManualPayouts: boolean
  /** Unix seconds. */
  nextPayoutDate: number | null
  /** Resolves with whether the change was saved, and never rejects. It does not ignore a second call. */
  confirm: () => Promise<boolean>
}

/**
 * `confirm` keeps its identity only while `currency`, `financialAccountId` and
 * `onUpdateRevenueSplitting` do, so a callback created inline gives a new `confirm` on each
 * render.
 */
export type ConfirmChangePayoutSettingsHeadlessProps = {
  currency: string
  financialAccountId: string
  /** Must reject when it fails. */
  onUpdateRevenueSplitting: (update: RevenueSplittingUpdate) => Promise<unknown>
  revenueSplittingInput: RevenueSplittingInput
  token: CapabilityToken | null | undefined
  children: (result: ConfirmChangePayoutSettingsResult) => ReactNode
}

const component = 'ConfirmChangePayoutSettingsHeadless'

/** The step that confirms sending all of a currency's revenue into a financial account. */
export function ConfirmChangePayoutSettingsHeadless({
  currency,
  financialAccountId,
  onUpdateRevenueSplitting,
  revenueSplittingInput: split,
  token,
  children,
}: ConfirmChangePayoutSettingsHeadlessProps) {
  const [submission, setSubmission] = useState<{ isSubmitting: boolean; error: Error | null }>({
    isSubmitting: false,
    error: null,
  })
  const account = usePayoutSettingsQuery({ component })
  const futureToken = checkPermissions(token, { Query_v1MoneyManagementFuturePayouts: true })
  const future = useFuturePayoutsQuery(
    futureToken ? { token: futureToken, component } : { skip: true, component },
  )
  const dates = future.data?.v1MoneyManagementFuturePayouts?.data?.map(({ date }) => date) ?? []

  // Hosts use it as an effect dependency.
  const confirm = useCallback(async () => {
    // Clears the failure of an earlier attempt before the new one starts.
    setSubmission({ isSubmitting: true, error: null })
    let error: Error | null = null
    try {
      await onUpdateRevenueSplitting({
        balanceType: 'storage',
        currency,
        financialAccountId,
        maximumTargetBalance: null,
        sourceBalancePercentage: 100,
      })
    } catch (failure) {
      // A callback may reject with something other than an Error: the string 'Not allowed' becomes
      // an Error with that message.
      error = failure instanceof Error ? failure : new Error(String(failure))
    }
    setSubmission({ isSubmitting: false, error })
    // Read from the local variable, because the state captured by this closure does not change
    // after `setSubmission`.
    return error === null
  }, [currency, financialAccountId, onUpdateRevenueSplitting])

  // The host's split is preferred for `onManualPayouts`, with the account's schedule as the
  // fallback when the split is not loaded. Dates need no particular order: 300, 100 and 200 give
  // 100. The length check matters because Math.min without arguments returns Infinity.
  return children({
    ...submission,
    isLoading: account.loading || future.loading || split.status === 'loading',
    onManualPayouts:
      split.status === 'success'
        ? split.onManualPayouts
        : account.data?.v1Account?.settings?.payouts?.schedule?.interval === 'manual',
    nextPayoutDate: dates.length > 0 ? Math.min(...dates) : null,
    confirm,
  })
}
