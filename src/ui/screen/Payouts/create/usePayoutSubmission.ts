/*
 * Turns a valid form into the input of the payout mutation, hands it to the shared submission, and
 * reacts to the outcome. Success and refusal both signal that balances may be out of date, while
 * the survey and the analytics event follow success only. The submission's own members are
 * returned together with the handler that starts it.
 */
import { randomUUID } from 'expo-crypto'
import { useState } from 'react'
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import { type PayoutType, sourceTypeMapping } from '@/money-management/payouts/create/payoutRules'
import useCreatePayoutMutation from '@/money-management/payouts/create/useCreatePayoutMutation'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import { surveys } from '@/platform/surveys'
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
  // Passing the function itself lets React call it on the first render only, so the id stays the
  // same while the component is mounted.
  const [flowId] = useState(randomUUID)
  const [createPayout] = useCreatePayoutMutation()
  const moneyMoved = useMoneyMoved()
  const flow = useFlow()

  // Reports the values that were sent, not the form's present ones, which may differ by the time
  // the outcome arrives.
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
    send: (variables: { input: PayoutInput }) => createPayout({ variables }),
    payment: { kind: 'payout', amount: form.amount, currency: form.currency },
    approvalModal: { onClose: flow.close },
    onOutcome: ({ status, variables }) => {
      // A refusal may mean that the balance has changed.
      if (status === 'succeeded' || status === 'refused') moneyMoved()
      if (status === 'succeeded') onCompleted(variables.input)
    },
  })

  function onCreatePayout() {
    const { amount, currency, payoutType, source, destination, note, isAvailable } = form
    // isValid already implies a source, but the second test is what lets TypeScript treat it as
    // defined below.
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
    // Spreading false adds no key, so a standard payout carries no destination even if one is
    // chosen. A note of spaces alone is dropped, while " rent " is sent with its spaces.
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
