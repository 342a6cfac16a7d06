/*
 * Makes the freeze and unfreeze actions of a card from one function that sets its status. Each
 * action awaits that function, reports any outcome short of success, and resolves to a single flag
 * for the screen.
 */
import { useMemo } from 'react'
import { useReports } from '../../core/scopedObservability'

/** A frozen card is inactive. */
export type SettableCardStatus = 'active' | 'inactive'

/**
 * Both false means that the request went through but returned no card, which is reported in words
 * of its own.
 */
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
        // A rejection becomes an ordinary failure here, so it is reported like one.
        const { updated, failed } = await updateStatus(status).catch(() => ({ updated: false, failed: true }))
        const name = `[${component}] Mutation to ${action} card`
        if (failed) reports.error(`${name} failed`)
        else if (!updated) reports.error(`${name} succeeded but no card data returned`)
        return { success: updated && !failed }
      }
    return { freezeCard: change('inactive', 'freeze'), unfreezeCard: change('active', 'unfreeze') }
  }, [component, updateStatus, reports])
}
