/*
 * Sends the request that creates a subscription and turns its outcome into analytics events,
 * toasts and a callback to the caller. `create` builds the input from the lines in the store and
 * hands it to `submit`; useSubmission sends it through `send` and reports back through
 * `onOutcome`, which goes to `succeed` or `fail`. Both share `facts`, so the success and failure
 * events describe the same flow, amount and customer.
 */
import type { OpenapiPostV1SubscriptionsInput } from '@contracts/v1.generated'
import { useAnalytics } from '@/analytics/useAnalytics'
import { SprigEvent } from '@/analytics/SprigEvent'
import showToast from '@/design-system/toast/showToast'
import type { SubmissionOutcome } from '@/money-management/submission/Submission'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { surveys } from '@/platform/surveys'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './createSubscriptionMessages'
import { getSubscriptionInput } from './getSubscriptionInput'
import { resetSubscriptionCreateStore, useSubscriptionCreateStore } from './subscriptionCreateStore'
import useCreateSubscriptionMutation from './useCreateSubscriptionMutation'
import type { CreateSubscriptionMutation } from './useCreateSubscriptionMutation.generated'
import type { useSubscribedCustomer } from './useSubscribedCustomer'

type Variables = { input: OpenapiPostV1SubscriptionsInput }
type Outcome = SubmissionOutcome<CreateSubscriptionMutation, Variables>

type Options = {
  customer: ReturnType<typeof useSubscribedCustomer>
  /** What the first invoice comes to, in minor units. */
  amount: number | undefined
  /** Given when the customer has no default. */
  paymentMethodId: string | undefined
  /**
   * Called when the new subscription is not 'incomplete'. A success calls either this or
   * `onPaymentOutstanding`, not both.
   */
  onCreated: () => void
  /** The subscription exists, but its first payment failed or waits for the customer. */
  onPaymentOutstanding: (subscriptionId: string) => void
}

/** The request that starts the subscription, and with it charges the customer. */
export function useCreateSubscription({
  customer,
  amount,
  paymentMethodId,
  onCreated,
  onPaymentOutstanding,
}: Options) {
  const { formatMessage } = useIntl()
  const { track } = useAnalytics()
  const getErrorMessage = useGetErrorMessage()
  const moneyMoved = useMoneyMoved()
  const [createSubscription] = useCreateSubscriptionMutation()
  const { flowId, startTime, items } = useSubscriptionCreateStore().selection
  const lines = Object.values(items)

  // The currency comes from the first line and falls back to the customer's when there are no
  // lines. It is upper-cased here, so 'usd' becomes 'USD' for the events and for `payment` below.
  const facts = {
    flow_id: flowId,
    product_count: lines.length,
    amount,
    currency_code: (lines[0]?.currency ?? customer.customerCurrency).toUpperCase(),
    customer_id: customer.customerId,
  }

  // `startTime` is in whole seconds, so the clock is brought to seconds before subtracting:
  // 1,090,500 ms with a start of 1000 gives 90.
  const succeed = (data: CreateSubscriptionMutation) => {
    void track('create_subscription.success', {
      ...facts,
      flow_elapsed_time: Math.floor(Date.now() / 1000) - startTime,
      subscription_object_id: data.v1Subscriptions?.id ?? '',
    })
    surveys.trackAndPresent(SprigEvent.SUBSCRIPTION_SUCCESS)
    moneyMoved()
    const created = data.v1Subscriptions
    // An incomplete subscription exists too, so it has already been tracked as a success and
    // passed `moneyMoved`. Just the toast and the callback differ.
    if (created?.status === 'incomplete') {
      showToast('info', formatMessage(messages.paymentOutstanding))
      onPaymentOutstanding(created.id)
    } else {
      showToast('success', formatMessage(messages.created))
      onCreated()
    }
  }

  const fail = ({ status, error }: Extract<Outcome, { error: unknown }>) => {
    // A thrown value need not be an Error. Anything else is tracked as its text with an empty
    // code.
    const { name, message } = error instanceof Error ? error : { name: '', message: String(error) }
    void track('create_subscription.failure', { ...facts, error_code: name, error_message: message })
    // Other failures are tracked but show no toast here, as does a refusal for which no message is
    // found.
    const reason = status === 'refused' && getErrorMessage(error)
    if (reason) showToast('error', reason)
  }

  // `payment` depends on the amount being known, not on its being above zero: 0 still gives a
  // payment, undefined gives none.
  const { state, isSubmitting, isLocked, submit } = useSubmission({
    send: (variables: Variables) => createSubscription({ variables }),
    // Nothing may be due at first, as in a trial, and the customer would still be billed twice from then on.
    payment:
      amount === undefined
        ? undefined
        : { kind: 'subscription', amount, currency: facts.currency_code, partyId: customer.customerId },
    approvalModal: {
      flow: 'createSubscription',
      descriptionForSuccessfulRequest: messages.approvalRequiredDescription,
      onClose: resetSubscriptionCreateStore,
    },
    onOutcome: (outcome: Outcome) => (outcome.status === 'succeeded' ? succeed(outcome.data) : fail(outcome)),
  })

  return {
    // Returns nothing to wait for: the result arrives through `onOutcome`. The input names a
    // payment method only if the caller gave one.
    create: () => {
      const input = getSubscriptionInput(customer.customerId, lines)
      void submit({ input: paymentMethodId ? { ...input, default_payment_method: paymentMethodId } : input })
    },
    isSubmitting,
    isLocked,
    /** The subscription may exist. `create` then repeats the same request, whatever the lines. */
    isOutcomeUnknown: state.status === 'unknown',
  }
}
