import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useRouteParams } from '@/navigation/useRouteParams'

/** Whom the subscription is for: every step passes this on. Without a customer the flow closes. */
export function useSubscribedCustomer() {
  const {
    customerId = '',
    customerName = '',
    customerEmail = '',
    customerCurrency = '',
  } = useRouteParams('/createSubscription')
  useReportAndDismissInvalidParams({
    isValid: customerId !== '',
    message: '[CreateSubscription] Opened without a customer',
  })
  return { customerId, customerName, customerEmail, customerCurrency }
}
