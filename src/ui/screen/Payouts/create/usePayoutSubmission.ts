import { randomUUID } from 'expo-crypto'
import { useState } from 'react'
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import { type PayoutType, sourceTypeMapping } from '@/money-management/payouts/create/payoutRules'
import useCreatePayoutMutation from '@/money-management/payouts/create/useCreatePayoutMutation'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { AppLogger } from '@/observability/AppLogger'
import { surveys } from '@/platform/surveys'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import type { PayoutForm } from './usePayoutForm'

type PayoutInput = {
  amount: number
  currency: string
  method: PayoutType
  source_type: 'card' | 'bank_account'
  destination?: string
  description?: string
}

/** Sends the form's payout at most once. */
export function usePayoutSubmission(form: PayoutForm) {
  const { track } = useAnalytics()
  const [flowId] = useState(randomUUID)
  const [createPayout] = useCreatePayoutMutation()
  const refetchBalances = useRefetchBalancesOverviewData()

  function onCompleted({ amount, currency, method, source_type }: PayoutInput) {
    surveys.trackAndPresent(SprigEvent.PAYOUT_SUCCESS)
    void track('create_payout.success', {
      flow_id: flowId,
      currency_code: currency.toUpperCase(),
      amount,
      payout_type: method,
      source_type: source_type === sourceTypeMapping.bankAccount ? 'bankAccount' : 'card',
    })
  }

  const submission = useSubmission({
    // Not in `onOutcome`: the flow can be closed while the request runs.
    send: async (variables: { input: PayoutInput }) => {
      // After a failure too: the payout may have been made, or been refused because the balance has changed.
      const outcome = await createPayout({ variables }).finally(() => void refetchBalances())
      if (!outcome.error) onCompleted(variables.input)
      return outcome
    },
  })

  function onCreatePayout() {
    const { amount, currency, payoutType, source, destination, note, isAvailable } = form
    if (!form.isValid || !source) {
      AppLogger.warn('[CreatePayout] Blocked payout attempt with invalid state', {
        selectedPayoutType: payoutType,
        isStandardAvailable: isAvailable.standard,
        isInstantAvailable: isAvailable.instant,
        hasSelectedFund: source !== undefined,
        hasDestination: destination !== undefined,
      })
      return
    }
    const input = {
      amount,
      currency,
      method: payoutType,
      source_type: sourceTypeMapping[source.sourceType],
      ...(payoutType === 'instant' && { destination: destination?.id }),
      ...(note?.trim() && { description: note }),
    }
    void submission.submit({ input })
  }

  return { ...submission, onCreatePayout }
}
