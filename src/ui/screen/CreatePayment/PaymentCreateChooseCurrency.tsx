/*
 * Lets the user pick the payment's currency. A choice is tracked, written to the shared store, and
 * then the screen is dismissed, so the form beneath reads the new value from the store and needs
 * no result passed back.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { ChooseCurrency } from '@/ui/money/ChooseCurrency'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'

export function PaymentCreateChooseCurrency() {
  const { track } = useAnalytics()
  const dismiss = useRouterSafeDismiss()
  const defaultCurrency = useDefaultCurrency()
  const select = (code: string) => {
    // Sent before the store changes, so the event pairs the new code with the amount as it stood
    // until now.
    void track('create_payment.currency_selected', {
      flow_id: createPaymentStore.getFlowId(),
      currency_code: code.toUpperCase(),
      amount: createPaymentStore.getAmount() ?? 0,
      has_description: Boolean(createPaymentStore.getDescription()),
      customer_id: createPaymentStore.getCustomerId(),
    })
    // The second argument is the currency being left. It falls back to the default because the
    // form shows that one while the store has none.
    createPaymentStore.changeCurrency(code, createPaymentStore.getCurrency() ?? defaultCurrency)
    dismiss()
  }
  return (
    <Surface fill>
      <ChooseCurrency selectedCurrency={createPaymentStore.useCurrency()} onSelect={select} />
    </Surface>
  )
}
