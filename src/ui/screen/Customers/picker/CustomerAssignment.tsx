/*
 * Shows the customer picker for one payment and sends the chosen customer to the server. A choice
 * reaches assign in two ways: through a row press in ChooseCustomer, or through a pending
 * selection in customerFlowState that is read when the screen gains focus. Both pass through
 * useAssignment, whose busy flag dims the picker and keeps the screen from being removed. Success
 * closes the screen, while failure leaves it open with an error text above the list.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { customerFlowState } from '@/navigation/customerFlowState'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { useBusy } from '@/utils/useBusy'
import { useLatest } from '@/utils/useLatest'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { ChooseCustomer } from './ChooseCustomer'
import { pickerMessages as messages } from './pickerMessages'
import useUpdatePaymentIntentCustomerMutation from './useUpdatePaymentIntentCustomerMutation'

/** Attaches a picked or newly created customer to a payment that has none. */
export function CustomerAssignment() {
  const { assign, isAssigning, errorText } = useAssignment(useRouteParams('/customerAssignment').paymentId)
  useNavigationOptions({
    title: useIntl().formatMessage(messages.assignmentTitle),
    onClose: useRouterSafeDismiss(),
    // The payment refetches when this screen closes, which must not happen before the change has arrived.
    preventRemove: isAssigning,
  })

  // assign is a new function on each render. Read through a ref, it stays out of the callback's
  // dependencies, so a render alone does not run the focus effect again.
  const latestAssign = useLatest(assign)
  useFocusEffect(
    useCallback(() => {
      const created = customerFlowState.consumePendingCustomerSelection()
      if (created) void latestAssign.current(created.customerId)
    }, [latestAssign]),
  )

  return (
    <View aria-busy={isAssigning} style={[styles.fill, isAssigning && styles.busy]}>
      {errorText ? (
        <LumoText
          accessibilityRole="alert"
          typography="body.small"
          color="color.text.feedback.critical"
          style={styles.error}
        >
          {errorText}
        </LumoText>
      ) : null}
      <ChooseCustomer
        originRoute="/(signedIn)/(merchant_root)/customerAssignment"
        onCustomerSelected={({ id }) => void assign(id)}
      />
    </View>
  )
}

function useAssignment(paymentId: string | undefined) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const dismiss = useRouterSafeDismiss()
  const [updatePayment] = useIdempotentMutation(useUpdatePaymentIntentCustomerMutation)
  const { isBusy: isAssigning, run } = useBusy()
  const [errorText, setErrorText] = useState<string>()

  const assign = (customer: string) =>
    run(async () => {
      if (!paymentId) return false
      setErrorText(undefined)
      // A rejected request becomes the same { error } shape as one that resolves with an error, so
      // the branch below handles both.
      const { error } = await updatePayment({ variables: { id: paymentId, customer } }).catch(
        (thrown: unknown) => ({ error: thrown }),
      )
      if (error) {
        // With || an empty message also falls back to the general text. A refusal with the message
        // "Taken" shows "Taken".
        setErrorText(extractApiErrorDetails(error)?.message || intl.formatMessage(messages.assignmentFailed))
        return false
      }
      // Tracked only once the update has succeeded, and not awaited, so closing does not wait for
      // analytics.
      void track('payment_detail.customer_assigned', { object_id: paymentId, customer_id: customer })
      dismiss()
      return true
    })
  return { assign, isAssigning, errorText }
}

/**
 * pointerEvents 'none' on the busy style keeps presses from reaching the rows while an assignment
 * is under way.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  busy: { opacity: 0.4, pointerEvents: 'none' },
  error: { margin: spacing(2) },
})
