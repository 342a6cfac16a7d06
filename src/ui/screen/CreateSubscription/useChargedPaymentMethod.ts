import { formatPaymentMethodInfo } from '@/intl/displayFormatters'
import useCustomerQuery from '@/ui/screen/Customers/queries/useCustomerQuery'
import usePaymentMethodsQuery from '@/ui/screen/Customers/queries/usePaymentMethodsQuery'

type Method = {
  id: string
  brand?: string | null
  bankName?: string | null
  last4?: string | null
  card?: { brand?: string | null; last4?: string | null } | null
  usBankAccount?: { bankName?: string | null; last4?: string | null } | null
}

/** What will be charged, as "Visa •••• 4242", and the customer's e-mail address. */
export function useChargedPaymentMethod(customerId: string) {
  const component = 'SubscriptionReview'
  const customerQuery = useCustomerQuery({
    variables: { input: { customer: customerId } },
    skip: !customerId,
    component,
  })
  const methodsQuery = usePaymentMethodsQuery({
    variables: { input: { customer: customerId } },
    skip: !customerId,
    component,
  })
  const record = customerQuery.data?.v1CustomersCustomer
  const customer = record?.__typename === 'OpenapiCustomer' ? record : undefined
  // A saved method that is not the default is charged only when there is no default.
  const method =
    customer?.invoiceSettings?.defaultPaymentMethod ??
    customer?.defaultSource ??
    (customer && methodsQuery.data?.v1PaymentMethods?.data[0])
  return { email: customer?.email, paymentMethod: method ? describe(method) : undefined }
}

function describe({ card, usBankAccount, ...source }: Method): string | undefined {
  const { brand, last4 } = card ?? source
  if (brand && last4) return formatPaymentMethodInfo({ type: 'card', brand, last4 })
  const account = usBankAccount ?? source
  return account.last4
    ? formatPaymentMethodInfo({ type: 'bank_account', bankName: account.bankName, last4: account.last4 })
    : undefined
}
