import { useAnalytics } from '@/analytics/useAnalytics'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { router } from '@/navigation/router'
import { isLeaveGuardHolding } from '@/navigation/useLeaveGuard'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'

export const getFlowElapsedTime = () => Math.floor(Date.now() / 1000) - createPaymentStore.getStartTime()

/** Closes all of the flow's screens and shows where it was opened from. */
export const leaveCreatePaymentFlow = () =>
  router.dismissTo(createPaymentStore.getOriginRoute() ?? MERCHANT_HOME_PATH)

/** Returns the flow's close action. It does nothing while a payment is being made. */
export function useCloseCreatePaymentFlow() {
  const { track } = useAnalytics()
  return ({ wasSuccessful = createPaymentStore.getWasSuccessful() } = {}): void => {
    if (isLeaveGuardHolding()) return
    void track('create_payment.closed', {
      flow_id: createPaymentStore.getFlowId(),
      flow_elapsed_time: getFlowElapsedTime(),
      was_successful: wasSuccessful,
      currency_code: createPaymentStore.getCurrency()?.toUpperCase() ?? '',
      amount: createPaymentStore.getAmount() ?? 0,
      payment_type: createPaymentStore.getSelectedPaymentType(),
      has_description: Boolean(createPaymentStore.getDescription()),
      customer_id: createPaymentStore.getCustomerId(),
      payment_object_id: createPaymentStore.getPaymentObjectId(),
    })
    leaveCreatePaymentFlow()
  }
}
