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

/** What a new subscription charges, and the customer's e-mail address. */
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
  const preset = customer?.invoiceSettings?.defaultPaymentMethod ?? customer?.defaultSource
  const chosen = customer && !preset ? methodsQuery.data?.v1PaymentMethods?.data[0] : undefined
  const method = preset ?? chosen
  return {
    email: customer?.email,
    /** As "Visa •••• 4242". */
    paymentMethod: method ? describe(method) : undefined,
    /** The saved method to charge when the customer has no default, which the server would refuse. */
    chosenMethodId: chosen?.id,
    isLoading: !method && (customerQuery.loading || methodsQuery.loading),
  }
}

function describe({ card, usBankAccount, ...source }: Method): string | undefined {
  const { brand, last4 } = card ?? source
  if (brand && last4) return formatPaymentMethodInfo({ type: 'card', brand, last4 })
  const account = usBankAccount ?? source
  return account.last4
    ? formatPaymentMethodInfo({ type: 'bank_account', bankName: account.bankName, last4: account.last4 })
    : undefined
}
