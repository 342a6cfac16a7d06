import { useMemo } from 'react'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { useReports } from '../../core/scopedObservability'

/** A frozen card is inactive. */
export type SettableCardStatus = 'active' | 'inactive'

export type StatusChange = { updated: boolean; failed: boolean }

type CardStatusActionsOptions = {
  /** Named in the reports. */
  component: string
  updateStatus: (status: SettableCardStatus) => Promise<StatusChange>
}

/** Neither action rejects. The caller's screen says how it went. */
export function useCardStatusActions({ component, updateStatus }: CardStatusActionsOptions) {
  const reports = useReports()
  return useMemo(() => {
    const change =
      (status: SettableCardStatus, action: string) => async (): Promise<{ success: boolean }> => {
        const { updated, failed } = await updateStatus(status).catch(() => ({ updated: false, failed: true }))
        const name = `[${component}] Mutation to ${action} card`
        if (failed) reports.error(`${name} failed`)
        else if (!updated) reports.error(`${name} succeeded but no card data returned`)
        return { success: updated && !failed }
      }
    return { freezeCard: change('inactive', 'freeze'), unfreezeCard: change('active', 'unfreeze') }
  }, [component, updateStatus, reports])
}

type Answer = { error?: Error | undefined; isReturned: boolean }

/** When the answer was lost, the card may have changed all the same: `readStatus` asks the server once. */
export async function settleStatusChange(
  status: SettableCardStatus,
  { error, isReturned }: Answer,
  readStatus: () => Promise<string | undefined>,
): Promise<StatusChange> {
  if (!error || !isOutcomeUnknown(error)) return { updated: isReturned, failed: Boolean(error) }
  const updated = (await readStatus()) === status
  return { updated, failed: !updated }
}
