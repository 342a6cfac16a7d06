import { useState } from 'react'
import { closeFlow } from '@/navigation/closeFlow'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { OutcomeUnknownScreen } from '@/ui/detail/OutcomeUnknown'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useIntl } from '@wisp/intl'
import { CreatePayoutForm } from './CreatePayoutForm'
import { createPayoutMessages as messages } from './createPayoutMessages'
import { PayoutDataError, PayoutRefused, PayoutSucceeded } from './CreatePayoutPages'
import { type PayoutFormOptions, usePayoutForm } from './usePayoutForm'
import { usePayoutSubmission } from './usePayoutSubmission'

export type CreatePayoutProps = PayoutFormOptions & { source: 'balances' | 'uab' | 'empty_state' | 'unknown' }

/** The pages of the flow. The input and the idempotency key live here, so that they outlast every error page. */
export default function CreatePayout(props: CreatePayoutProps) {
  const form = usePayoutForm(props)
  const { state, isSubmitting, isLocked, retry, onCreatePayout } = usePayoutSubmission(form)
  /** The failure whose "Try again" was pressed last. */
  const [retried, setRetried] = useState<typeof state>()

  // Whoever left now would see the old balance, and pay out again.
  useNavigationOptions({
    title: useIntl().formatMessage(messages.payOutFunds),
    onClose: closeFlow,
    gestureEnabled: !isSubmitting,
    preventRemove: isSubmitting,
  })

  // The outcome comes first: it stands whatever the refetched balance says.
  if (state.status === 'succeeded') {
    return <PayoutSucceeded payoutId={state.data.v1Payouts?.id} {...state.variables.input} />
  }
  if (state.status === 'unknown') {
    const sendAgain = () => {
      setRetried(state)
      void retry()
    }
    return <OutcomeUnknownScreen onRetry={sendAgain} />
  }
  if (state.status === 'refused' && state !== retried) {
    return <PayoutRefused error={state.error} onRetry={() => setRetried(state)} />
  }
  // No form while an unconfirmed payout is sent again: its amount may be gone from the balance already.
  const isResending = state.status === 'submitting' && retried?.status === 'unknown'
  if (form.load.isLoading || isResending) return <LoadingScreen />
  if (form.load.hasFailed && !isLocked) return <PayoutDataError onRetry={form.load.retry} />
  return <CreatePayoutForm form={form} isLocked={isLocked} onSubmit={onCreatePayout} />
}
