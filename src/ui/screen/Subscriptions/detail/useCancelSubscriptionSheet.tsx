/*
 * Lets the user choose when a subscription ends and sends one of two requests: an update that sets
 * `cancel_at_period_end`, or a delete that ends it now. `open` prepares fresh keys and an empty
 * choice before it presents the sheet. `submit` closes the sheet, waits for the answer and sorts
 * it into approval needed, failure or success. The caller must render the returned `sheet`,
 * because `open` reaches it through a ref.
 */
import { useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast from '@/design-system/toast/showToast'
import { isApprovalError } from '@/money-management/approvals/approvalErrors'
import { useApprovalModal } from '@/money-management/approvals/ApprovalModalContext'
import { useReportFailedChange } from '@/transport/errors/useReportFailedChange'
import SingleChoiceSheet from '@/ui/filters/choice/SingleChoiceSheet'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { subscriptionsQuery } from '@/ui/records/subscription/useSubscriptionsQuery'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'
import useCancelSubscriptionMutation from './useCancelSubscriptionMutation'
import useDeleteSubscriptionMutation from './useDeleteSubscriptionMutation'

type CancelOption = 'cancel_at_period_end' | 'cancel_immediately'

/**
 * The sheet in which the user chooses when a subscription ends. It closes as soon as the request is sent. `readAgain`
 * reads the subscription after an immediate end, whose answer lacks the new status, and after a failure.
 */
export function useCancelSubscriptionSheet(subscriptionId: string, readAgain: () => void) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { showForError } = useApprovalModal()
  // Takes `readAgain` along, so the failure branch in `submit` does not call it itself.
  const reportFailure = useReportFailedChange(readAgain)
  const { isBusy, run } = useBusy()
  const panel = useRef<LumoBottomSheetHandle>(null)
  const [selected, setSelected] = useState<CancelOption | null>(null)
  // Each request has its own idempotent mutation, and so its own key to renew.
  const [cancelAtPeriodEnd, , renewPeriodEndKey] = useIdempotentMutation(useCancelSubscriptionMutation)
  // The delete answers with an id alone, which cannot update the status of cached list rows, so
  // the list is fetched again.
  const [cancelNow, , renewNowKey] = useIdempotentMutation(useDeleteSubscriptionMutation, {
    refetchQueries: [subscriptionsQuery],
  })

  // `as const` keeps the ids as literal types, so `setSelected` accepts them as a `CancelOption`.
  const options = [
    { id: 'cancel_at_period_end', label: intl.formatMessage(messages.cancelAtPeriodEnd) },
    { id: 'cancel_immediately', label: intl.formatMessage(messages.cancelImmediately) },
  ] as const

  const open = () => {
    // With the key of a request whose answer was lost, the server would repeat that answer and cancel nothing.
    renewPeriodEndKey()
    renewNowKey()
    // Forgets the choice of an earlier opening, so the footer button starts out disabled.
    setSelected(null)
    panel.current?.present()
  }
  const submit = () =>
    void run(async () => {
      // The button is disabled without a choice; this check also narrows the type for the lines
      // below.
      if (!selected) return
      panel.current?.dismiss()
      const isImmediate = selected === 'cancel_immediately'
      // Sent before the request and not awaited, so it counts attempts, including those that fail
      // or need approval.
      void track('subscription.cancel.submitted', {
        object_id: subscriptionId,
        cancellation_date_option: isImmediate ? 'immediately' : 'end_of_billing_period',
      })
      const input = { subscription_exposed_id: subscriptionId }
      const { error } = isImmediate
        ? await cancelNow({ variables: { input } })
        : await cancelAtPeriodEnd({ variables: { input: { ...input, cancel_at_period_end: true } } })

      // Has to come before the general error test, which would otherwise report a request for
      // approval as a failure.
      if (isApprovalError(error)) {
        showForError(error, {
          descriptionForSuccessfulRequest: messages.cancellationApprovalRequiredDescription,
        })
      } else if (error) {
        reportFailure(error)
      } else {
        showToast('success', intl.formatMessage(messages[isImmediate ? 'canceled' : 'cancellationScheduled']))
        // The other request needs no second read: its answer carries the status, `cancelAt` and
        // `cancelAtPeriodEnd`.
        if (isImmediate) readAgain()
      }
    })

  const sheet = (
    <LumoBottomSheet
      ref={panel}
      title={intl.formatMessage(messages.cancelSubscription)}
      footerButtons={[
        {
          text: intl.formatMessage(messages.cancelSubscription),
          type: 'primary',
          action: submit,
          enabled: selected !== null,
          isLoading: isBusy,
        },
      ]}
    >
      <SingleChoiceSheet
        options={options}
        selectedOption={options.find(({ id }) => id === selected) ?? null}
        onSelectionChange={({ id }) => setSelected(id)}
      />
    </LumoBottomSheet>
  )
  return { open, sheet }
}
