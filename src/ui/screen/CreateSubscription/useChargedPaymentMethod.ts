import { formatPaymentMethodInfo } from '@/intl/displayFormatters'
import useCustomerQuery from '@/ui/records/customer/queries/useCustomerQuery'
import usePaymentMethodsQuery from '@/ui/records/customer/queries/usePaymentMethodsQuery'
import { getIntlSource } from '@/ui/records/payment/paymentMethodNames'
import { useIntl } from '@wisp/intl'

type Method = {
  id: string
  object: string | null
  type?: string | null
  brand?: string | null
  bankName?: string | null
  last4?: string | null
  card?: { brand?: string | null; last4?: string | null } | null
  usBankAccount?: { bankName?: string | null; last4?: string | null } | null
}

/** What a new subscription charges, and the customer's e-mail address. */
export function useChargedPaymentMethod(customerId: string) {
  const intl = useIntl()
  const component = 'SubscriptionReview'
  // A card that has been removed since must not be charged.
  const fetchPolicy = 'network-only'
  const customerQuery = useCustomerQuery({
    variables: { input: { customer: customerId } },
    skip: !customerId,
    component,
    fetchPolicy,
  })
  const methodsQuery = usePaymentMethodsQuery({
    variables: { input: { customer: customerId } },
    skip: !customerId,
    component,
    fetchPolicy,
  })
  const record = customerQuery.data?.v1CustomersCustomer
  const customer = record?.__typename === 'OpenapiCustomer' ? record : undefined
  const preset = customer?.invoiceSettings?.defaultPaymentMethod ?? customer?.defaultSource
  const saved = customer && !preset ? methodsQuery.data?.v1PaymentMethods?.data : undefined
  const chosen = saved?.find(describe) ?? saved?.[0]
  const method: Method | null | undefined = preset ?? chosen
  return {
    email: customer?.email,
    /** As "Visa •••• 4242"; without digits, the name of its type. */
    paymentMethod: method && (describe(method) ?? getIntlSource(intl, method.type ?? method.object ?? '')),
    /** The saved method to charge when the customer has no default, which the server would refuse. */
    chosenMethodId: chosen?.id,
    isLoading: !method && (customerQuery.loading || methodsQuery.loading),
    /** The server may still know a default, which must not be charged without a word. */
    error: method ? undefined : (customerQuery.error ?? methodsQuery.error),
    retry: () => {
      for (const { refetch } of [customerQuery, methodsQuery]) refetch().catch(() => {})
    },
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
