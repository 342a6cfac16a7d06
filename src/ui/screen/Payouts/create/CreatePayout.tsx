import { useState } from 'react'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { MoneyStep } from '@/ui/money/MoneyStep'
import { useIntl } from '@wisp/intl'
import { CreatePayoutForm } from './CreatePayoutForm'
import { createPayoutMessages as messages } from './createPayoutMessages'
import { PayoutDataError, PayoutRefused, PayoutSucceeded } from './CreatePayoutPages'
import { type PayoutFormOptions, usePayoutForm } from './usePayoutForm'
import { usePayoutFundsRenewal } from './usePayoutFunds'
import { usePayoutSubmission } from './usePayoutSubmission'

export type CreatePayoutProps = PayoutFormOptions & { source: 'balances' | 'uab' | 'empty_state' | 'unknown' }

/** The pages of the flow. The input and the idempotency key live here, so that they outlast every error page. */
export default function CreatePayout(props: CreatePayoutProps) {
  const intl = useIntl()
  const form = usePayoutForm(props)
  const { state, isSubmitting, isLocked, retry, onCreatePayout } = usePayoutSubmission(form)
  usePayoutFundsRenewal({
    currency: form.currency,
    isLocked: isLocked || form.load.isLoading || form.load.hasFailed,
    hasFee: Boolean(form.merchant),
  })
  /** The failure whose "Try again" was pressed last. */
  const [retried, setRetried] = useState<typeof state>()

  // The outcome comes first: it stands whatever the refetched balance says.
  if (state.status === 'succeeded') {
    return <PayoutSucceeded payoutId={state.data.v1Payouts?.id} {...state.variables.input} />
  }
  if (state.status === 'refused' && state !== retried) {
    return <PayoutRefused error={state.error} onRetry={() => setRetried(state)} />
  }
  if (!isLocked && form.load.isLoading) return <LoadingScreen />
  if (!isLocked && form.load.hasFailed) return <PayoutDataError onRetry={form.load.retry} />

  const { amount, currency } = form
  const isOutcomeUnknown = state.status === 'unknown'
  const isUnconfirmed = isOutcomeUnknown || (isSubmitting && retried?.status === 'unknown')
  const sendAgain = () => {
    setRetried(state)
    void retry()
  }
  return (
    <MoneyStep
      title={intl.formatMessage(messages.payOutFunds)}
      isSubmitting={isSubmitting}
      isOutcomeUnknown={isOutcomeUnknown}
      button={{
        label: intl.formatMessage(messages.payOutAmount, {
          amount: intl.formatCurrency(amount, { currency }),
        }),
        isEnabled: form.isValid,
        onPress: isOutcomeUnknown ? sendAgain : onCreatePayout,
      }}
    >
      {isUnconfirmed ? (
        // In place of the form, because the amount may be gone from the balance already.
        <LargeAmount figure={intl.formatCurrencyToParts(amount, { currency })} />
      ) : (
        <CreatePayoutForm form={form} isLocked={isLocked} />
      )}
    </MoneyStep>
  )
}
